using Zendria.Engine.Platform;

namespace Zendria.Client.Services;

/// <summary>Shows ads, where the device has any. The handlers learn whether it was one that the user is rewarded for.</summary>
public sealed class AdsManager : Component
{
    public event Action<bool>? adStartedEvent;

    public event Action<bool>? adFinishedEvent;

    public event Action<bool>? adSkippedEvent;

    public event Action<bool>? adFailedEvent;

    public string regularAdID { get; set; } = "video";

    public string rewardedAdID { get; set; } = "rewardedVideo";

    /// <summary>Ads of both kinds are loaded.</summary>
    public bool IsReady => Ads.IsReady(regularAdID) && Ads.IsReady(rewardedAdID);

    private IAdService Ads => App.Platform.Ads;

    /// <param name="userID">Who gets the reward.</param>
    /// <param name="rewarded">Whether there is one.</param>
    public void ShowAd(string userID, bool rewarded)
    {
        if (Ads.IsShowing)
        {
            EngineLog.Error("Ad is already showing, can't show a new one now!");
            adFailedEvent?.Invoke(rewarded);
            return;
        }
        adStartedEvent?.Invoke(rewarded);
        Ads.Show(rewarded ? rewardedAdID : regularAdID, userID, result => HandleAdResult(result, rewarded));
    }

    private void HandleAdResult(AdResult result, bool rewarded)
    {
        var (line, told, report) = result switch
        {
            AdResult.Finished => ("Ad watched completely", adFinishedEvent, QAEv.RewardedAdWatched),
            AdResult.Skipped => ("Ad skipped", adSkippedEvent, QAEv.RewardedAdSkipped),
            _ => ("Ad failed", adFailedEvent, QAEv.RewardedAdFailed),
        };
        EngineLog.Info(line);
        told?.Invoke(rewarded);
        Qovlytics.Log(report, new Dictionary<string, object>());
    }
}
