namespace Zendria.Engine.Platform;

public interface IAdService
{
    bool IsShowing { get; }

    bool IsReady(string placement);

    /// <param name="placement">Which kind of ad.</param>
    /// <param name="viewer">The account that a reward goes to.</param>
    /// <param name="completed">Called on the main thread.</param>
    void Show(string placement, string viewer, Action<AdResult> completed);
}
