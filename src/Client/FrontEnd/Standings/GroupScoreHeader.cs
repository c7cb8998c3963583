/*
 * Shows a group's division and a countdown to the next turn of its round. The component sleeps
 * until PullData keeps the group, fills in badge and title and switches frames on. From then on
 * OnFrame repeats ShowTime with the kept group, so the text follows the clock without new data.
 */
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Standings;

/// <summary>A group's division, and how long its round will last or when the next one begins.</summary>
public sealed class GroupScoreHeader : Component
{
    private Group? _myGroup;

    public GroupScoreHeader() => Enabled = false;

    public Image divisionIcon { get => Need(field); set; }

    public Label lblDivisionTitle { get => Need(field); set; }

    public Label lblGroupStatus { get => Need(field); set; }

    public Label lblGroupTime { get => Need(field); set; }

    public void PullData(Group group, Division division)
    {
        _myGroup = group;
        divisionIcon.Sprite = DataWrangler.GetSprite("DataFiles/division-icons/" + division.DivisionIcon);
        lblDivisionTitle.Text = LocUtil.GetDivisionName(division.DivisionName);
        ShowTime(group);
        Enabled = true;
    }

    protected override void OnFrame()
    {
        if (_myGroup is { } group) ShowTime(group);
    }

    private void ShowTime(Group group)
    {
        var now = CoreClock.UtcNow;
        var isOpen = now >= group.OpeningTime && now < group.ClosingTime;
        // After the closing it counts to closing plus DownTime, in milliseconds: with 3600000, a
        // round closed at 12:00 points to 13:00. Once that moment has passed too, the imminent
        // text replaces the time.
        var next = isOpen ? group.ClosingTime : now < group.OpeningTime ? group.OpeningTime : group.ClosingTime.AddMilliseconds(group.DownTime);
        lblGroupStatus.Text = LocMan.Get(isOpen ? "SCORES_LEAGUE_ENDS_IN" : "SCORES_LEAGUE_STARTS_IN");
        lblGroupTime.Text = next > now ? Util.FormatTimespan(next - now, true, "LEAGUE_DAY_SPAN_ACU") : LocMan.Get("LEAGUE_START_IMMINENT");
    }
}
