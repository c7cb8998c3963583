using Zendria.Engine;

namespace Zendria.Gallery.Shell;

/// <summary>Something to do or to wait for. It is called once per frame, with the frame's number, until it is done.</summary>
public sealed record GalleryStep(string Name, Func<GameApp, int, bool> Advance);
