using Zendria.Client.Customization;

namespace Zendria.Client.FrontEnd.Common;

/// <summary>A team's crest and name on a ribbon, with its user's rating where that is known.</summary>
public sealed class TeamRibbonController : Component
{
    public Panel ribbonBackground { get => Need(field); set; }

    public CrestDisplay crestDisplay { get => Need(field); set; }

    public Label teamName { get => Need(field); set; }

    public Image ratingIcon { get => Need(field); set; }

    public Label userRating { get => Need(field); set; }

    /// <summary>A rating that isn't hidden stays as it is.</summary>
    public void SetTeam(UserTeam team, bool hideRating)
    {
        (crestDisplay.CrestData, teamName.Text) = (team.Customization, team.Name);
        if (hideRating) HideRating();
    }

    public void SetRating(int rating)
    {
        userRating.Text = $"{rating:#,##0}";
        ShowRating(true);
    }

    public void HideRating() => ShowRating(false);

    private void ShowRating(bool shown) => ratingIcon.Enabled = userRating.Enabled = shown;
}
