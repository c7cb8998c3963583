namespace Zendria.Client.Backend.Http;

/// <summary>Drives the requests, in every scene, ahead of the hub that drives the session.</summary>
public sealed class NetworkHelper : Component
{
    public override int Order => -200;

    protected override void OnFirstFrame() => NetWrapper.InitMainThread();

    protected override void OnFrame()
    {
        SetProcessing(true);
        NetWrapper.UpdateHttpRequests();
        // A reply may have replaced the session.
        SetProcessing(false);
        EnginePrefsStore.MainThreadUpdate();
    }

    private static void SetProcessing(bool processing)
    {
        if (StaticData.masterClient is { } session) session.Requests.CurrentlyProcessing = processing;
    }
}
