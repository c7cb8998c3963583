using Zendria.Client.FrontEnd.Profiles;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Customization;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Standings;

/// <summary>A user's line in a table. The rank stays in its place while the name tag may slide away from it.</summary>
public sealed partial class GroupScoreItem : QovListItem<VorizaUserScore?>
{
    private static readonly Color s_promoted = new(0.32f, 1, 0.32f);
    private static readonly Color s_relegated = new(1, 0.32f, 0.32f);

    private bool _prevHighlighted;

    public GroupScoreItem() => Enabled = false;

    /// <summary>Whose row stands out, in every table.</summary>
    public static string? HighlightedID { get; set; } = "";

    /// <summary>Place in the list of the last one who goes up; -1 when nobody does.</summary>
    public static int PromotionStart { get; set; } = -1;

    /// <summary>Place among the scores of the first one who goes down; -1 when nobody does.</summary>
    public static int RelegationStart { get; set; } = -1;

    public int myRank { get; private set; }

    public bool isHighlighted { get; private set; }

    private bool IsPromoted => PromotionStart != -1 && MyIndex <= PromotionStart;

    private bool IsRelegated => !IsPromoted && RelegationStart != -1 && MyIndex >= RelegationStart + 1;

    /// <summary>A line without a score tells where a zone begins, or that places are left out.</summary>
    public bool CheckForSeparator()
    {
        var separates = MyItem is null;
        txtRank.Object.SetActive(!separates);
        nametagObject.SetActive(!separates);
        separatorObject.SetActive(separates);
        threeDots.SetActive(false);
        if (!separates) return false;
        rankBackground.Enabled = RankGround.Enabled = false;
        if (PromotionStart != -1 && MyIndex == PromotionStart + 1) ShowZone("SCORES_PROMOTION_ZONE", s_promoted, 0);
        else if (RelegationStart != -1 && MyIndex - RelegationStart is 0 or 1) ShowZone("SCORES_RELEGATION_ZONE", s_relegated, 180);
        else
        {
            separatorObject.SetActive(false);
            threeDots.SetActive(true);
        }
        return true;
    }

    public override void EnteredVisibility()
    {
        base.EnteredVisibility();
        if (!CheckForSeparator()) HideUnknown();
    }

    public void OnClick()
    {
        if (buttonComponent is { Enabled: true, Interactable: true } && MyItem is { } score)
            UserProfilePanel.Open(score.UserId);
    }

    protected override void pullData()
    {
        if (CheckForSeparator() || MyItem is not { } score || HideUnknown()) return;
        myRank = score.Ordinal;
        txtRank.Text = Number(myRank);
        ShowRankZone();
        var name = score.User?.Name ?? "";
        (txtTeamName.Text, txtUserName.Text) = string.IsNullOrEmpty(score.TeamName) ? (name, "") : (score.TeamName, name);
        txtScore.Text = $"{score.Rating:#,##0}";
        ScoreIcon.Sprite = (score.RatingOrigin == RatingOrigin.GlobalScoreElo ? IconSet.Trophy : IconSet.Coin).Sprite;
        ShowCrest(score);
        Highlight(score.UserId == HighlightedID);
    }

    /// <summary>Nobody is shown whose record is missing.</summary>
    private bool HideUnknown()
    {
        if (MyItem?.User is not null) return false;
        crestDisplay.CrestData = null;
        Object.SetActive(false);
        return true;
    }

    private void ShowZone(string text, Color color, float angle)
    {
        (separatorText.Text, separatorText.Color) = (LocMan.Get(text), Color.Lerp(color, Color.White, 0.5f));
        SeparatorLine.Color = color.WithAlpha(0.7f);
        foreach (var arrow in new[] { leftArrow, rightArrow })
            (arrow.Color, arrow.Transform.LocalAngles) = (color, new Vector3(0, 0, angle));
    }

    private void ShowRankZone()
    {
        rankBackground.Enabled = RankGround.Enabled = IsPromoted || IsRelegated;
        if (!rankBackground.Enabled) return;
        rankBackground.Color = (IsPromoted ? s_promoted : s_relegated).WithAlpha(0.5f);
        rankBackground.Transform.LocalAngles = RankGround.Transform.LocalAngles = new Vector3(0, 0, IsPromoted ? 0 : 180);
    }

    private void Highlight(bool highlighted)
    {
        isHighlighted = highlighted;
        if (isHighlighted == _prevHighlighted) return;
        _prevHighlighted = isHighlighted;
        (backgroundImage.Style, backgroundImage.Color) = isHighlighted ? (highlightedPlate, highlightedColor) : (regularPlate, normalColor);
    }

    /// <summary>The own crest is drawn even if it is the same: it may have been edited.</summary>
    private void ShowCrest(VorizaUserScore score)
    {
        var crest = FindCrest(Need(score.User));
        if (crest != crestDisplay.CrestData || crest is null || score.UserId == IUserSession.Current?.UserID) crestDisplay.CrestData = crest;
    }

    /// <summary>A look is read once and kept with all records of the user, as long as he has no other one.</summary>
    internal static CustomizationInstance? FindCrest(SimpleUser user)
    {
        if (user.ParsedCustomizations is { } known) return known;
        var session = IUserSession.Current;
        var profile = session?.Users.GetSimpleUser(user.UserID);
        var text = string.IsNullOrEmpty(user.Customizations) ? profile?.Customizations : user.Customizations;
        // What the user has just changed himself, the backend may not know yet.
        if (profile?.ParsedCustomizations is { } cached && (text == profile.Customizations || user.UserID == session?.UserID)) return user.ParsedCustomizations = cached;
        if (string.IsNullOrEmpty(text) || CustomizationManager.Instance is not { } manager) return null;
        user.ParsedCustomizations = CustomizationInstance.TeamFromCompactText(text, manager);
        profile?.ParsedCustomizations ??= user.ParsedCustomizations;
        return user.ParsedCustomizations;
    }
}
