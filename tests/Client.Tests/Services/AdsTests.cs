/*
 * Plays the ad service itself, so that the test decides when and how an ad ends. Show only stores
 * the callback, and the test later invokes it with each AdResult. The events of AdsManager and the
 * analytics reports write into one list, which therefore also proves their order.
 */
using Zendria.Engine.Platform;

namespace Zendria.Client.Tests.Services;

public sealed class AdsTests : IAdService
{
    private readonly List<string> _heard = [];
    private Action<AdResult>? _completed;

    public bool IsShowing => _completed != null;

    private string Loaded { get; set; } = "video rewardedVideo";

    bool IAdService.IsReady(string placement) => Loaded.Split(' ').Contains(placement);

    void IAdService.Show(string placement, string viewer, Action<AdResult> completed) => _completed = completed;

    [Fact]
    public void Every_end_of_an_ad_reaches_the_screen_and_the_reports()
    {
        using var host = new CleanGame();
        host.App.Platform.Ads = this;
        var ads = host.App.Scenes.Lasting.Add("Ads").AddComponent<AdsManager>();
        ads.adFinishedEvent += rewarded => _heard.Add($"finished {rewarded}");
        ads.adSkippedEvent += rewarded => _heard.Add($"skipped {rewarded}");
        ads.adFailedEvent += rewarded => _heard.Add($"failed {rewarded}");
        _ = new ReportNotes(report => _heard.Add($"{(int)report}"));
        foreach (var result in Enum.GetValues<AdResult>())
        {
            ads.ShowAd("marta", rewarded: true);
            // A second one can't begin meanwhile.
            if (result == AdResult.Finished) ads.ShowAd("marta", rewarded: false);
            var completed = _completed;
            // Cleared before the call because IsShowing reads this field: the manager must find
            // the ad gone, and the next round must be able to begin one.
            _completed = null;
            completed?.Invoke(result);
        }
        // "failed False" is the second ad, refused while the first was showing; it comes without a
        // report number.
        Assert.Equal(["failed True", "44", "skipped True", "43", "failed False", "finished True", "42"], _heard);
        Assert.True(ads.IsReady);
        // Ready means both placements, so losing rewardedVideo is enough.
        Loaded = "video";
        Assert.False(ads.IsReady);
    }
}
