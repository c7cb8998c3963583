using Zendria.Client.FrontEnd.Home.LiveMatches;

namespace Zendria.Client.FrontEnd.Home;

// Others play, too: whoever wants to can watch them.
public sealed partial class PlayPanel
{
    private const float SecondsPerLook = 5;

    private float _lastLook;

    private LiveMatchesView Live => field ??= new(this);

    private void BindLiveMatches()
    {
        Live.Flag.Clicked += OpenLiveMatches;
        Live.Close.Clicked += Live.Sheet.Hide;
        Live.Flag.Object.SetActive(false);
        // Who speaks stands in front of the flag.
        mascotPrompt.Object.SiblingIndex = int.MaxValue;
    }

    private void OpenLiveMatches()
    {
        Live.List.ScrollTo(0);
        Live.Sheet.Show();
        LookForLiveMatches();
    }

    private void LookForLiveMatches()
    {
        _lastLook = App.Clock.RealTime;
        Session.RequestMatchesInProgressReload();
    }

    // The score is that of the moment.
    private void FollowLiveMatches()
    {
        Live.PlaceFlag(View.HeadRoom, Object);
        if (Live.Sheet.IsOpen && App.Clock.RealTime - _lastLook > SecondsPerLook) LookForLiveMatches();
    }
}
