using Zendria.Client.FrontEnd.Boot;

namespace Zendria.Gallery.Screens.Start;

/// <summary>There is nobody whose data could be loaded, so that the ball stays in the air.</summary>
internal sealed class LoadingPage : ScreenPage<LoadingPanel>;
