using Zendria.Client.FrontEnd.Entry;

namespace Zendria.Gallery.Screens;

/// <summary>There is nobody whose data could be loaded, so that the ball stays in the air.</summary>
internal sealed class LoadingPage : ScreenPage<LoadingPanel>;
