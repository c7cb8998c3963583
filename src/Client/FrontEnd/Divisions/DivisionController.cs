using System.Globalization;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.Competition;

namespace Zendria.Client.FrontEnd.Divisions;

/// <summary>A rung of the ladder. The user's own wears a wreath, the others a mark of what lies behind or ahead of him.</summary>
public sealed partial class DivisionController : QovListItem<Division>
{
    private Division? _lastDivision;

    public static Division? OwnDivision => IUserSession.Current?.MyDivision;

    /// <summary>The mark that says whether the user stands above or below.</summary>
    internal void SetMark(bool isBelowUser) => divisionCheck.Sprite = isBelowUser ? checkBelow : checkAbove;

    internal void ShowLaurels(bool shown)
    {
        leftLaurel.Enabled = rightLaurel.Enabled = shown;
        PlaceLaurels(1 + Delay, laurelOpenCurve, Closed, Open, backwards: false);
    }

    /// <summary>Draws the rung as it is now. A climb that was left in the middle has changed it.</summary>
    internal void Restore()
    {
        (_lastDivision, IsWilted) = (null, false);
        (iconTransform.LocalScale, iconTransform.LocalAngles) = (Vector3.One, Vector3.Zero);
        RefreshData();
    }

    /// <summary>What lies ahead of the user tells how to get there.</summary>
    internal void OnPoked()
    {
        checkShutter.Pulse();
        if (OwnDivision is not { } own || MyItem.Id <= own.Id) return;
        infoText.Text = LocMan.Format("DIVISIONS_WAY_UP", Group.GetFirstPromotedIndex(own.PromotionCount, own.DefaultGroupSize) + 1);
        InfoShutter.Show();
        InfoShutter.HideIn(2.5f);
    }

    protected override void pullData()
    {
        // Drawn again, a rung would lose what a climb has made of it.
        if (MyItem == _lastDivision) return;
        title.Text = LocUtil.GetDivisionName(MyItem.DivisionName).ToUpper(CultureInfo.CurrentCulture);
        idText.Text = (MyItem.Id + 2).ToString(CultureInfo.InvariantCulture);
        infoText.Text = "";
        title.Color = idText.Color = textColor;
        (plate.Style, pillar.Style) = (DivisionLook.PlateOf(MyItem), DivisionLook.PillarOf(MyItem));
        (backgroundFrame.Color, glowImage.Color) = (DivisionLook.LightOf(MyItem).WithAlpha(DivisionsPanel.FrameAlpha), DivisionLook.LightOf(MyItem).WithAlpha(DivisionsPanel.GlowAlpha));
        var icon = "DataFiles/division-icons/" + MyItem.DivisionIcon;
        divisionIcon.Sprite = DataWrangler.GetSprite(icon);
        overlayImage.Enabled = DataWrangler.HasSprite(icon + "-overlay");
        if (overlayImage.Enabled) overlayImage.Sprite = DataWrangler.GetSprite(icon + "-overlay");
        ShowRank(OwnDivision);
        if (OwnDivision is not null) _lastDivision = MyItem;
    }

    private void ShowRank(Division? own)
    {
        ShowLaurels(own?.Id == MyItem.Id);
        if (own is null || own.Id == MyItem.Id)
        {
            checkShutter.InstantHide();
            return;
        }
        SetMark(isBelowUser: MyItem.Id < own.Id);
        checkShutter.InstantShow();
    }
}
