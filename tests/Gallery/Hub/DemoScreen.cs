namespace Zendria.Gallery.Hub;

/// <summary>A screen that a page fills.</summary>
internal sealed class DemoScreen : ManagedPanel;
