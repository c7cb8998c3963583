/*
 * Builds all controls of the player card in its constructor and keeps them in fields, which
 * PlayerInfoController fills and listens to. Texts start empty, and no player is stored here. The
 * picture takes the left side, while the rows beside it are placed by fixed distances from the
 * card's top, so a change to one height can push into the next row. After construction only
 * ShowUpgrade changes anything here, by swapping the style of the upgrade button.
 */
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Lineup;

/// <summary>The player on the left; on the right what he is called, what he can do and what can be done with him.</summary>
internal sealed class PlayerInfoView
{
    /// <summary>
    /// The rows are laid out for this height: the last one starts at 218, is 86 high and ends at
    /// 304, which leaves 32 below.
    /// </summary>
    public const float Height = 336;

    /// <summary>
    /// The picture starts at 20 and ends at 216; Left is 230, so a gap of 14 remains before the
    /// texts.
    /// </summary>
    private const float PictureWidth = 196, Left = PictureWidth + 34, Right = 22;

    private static readonly TextStyle s_action = Theme.Texts.Button with { Size = 30, MostLines = 1 };
    private static readonly ButtonStyle s_swap = new(Theme.Colors.Grass, Theme.Colors.GrassDeep) { Text = s_action };
    private static readonly ButtonStyle s_upgrade = new(Theme.Colors.Sun, Theme.Colors.SunDeep) { Text = s_action };
    private static readonly ButtonStyle s_status = new(Theme.Colors.Night, Theme.Colors.Ink, 18, 3, 4);

    private static readonly ButtonStyle s_noUpgrade = new(Theme.Colors.Snow, Theme.Colors.Stone) { Text = Theme.Texts.Strong with { Size = 28, MostLines = 1 } };

    public readonly InputField Number;
    public readonly InputField Name;
    public readonly Label Description;
    public readonly Label Type;
    public readonly CustomButton Place;
    public readonly Label Status;
    public readonly Button Powerup;
    public readonly Image PowerupIcon;
    public readonly Label PowerupCost;
    public readonly Image Body;

    /// <summary>To what he can do.</summary>
    public readonly CustomButton Details;
    public readonly CustomButton Swap;
    public readonly CustomButton Upgrade;
    public readonly CustomButton Close;

    public PlayerInfoView(SceneObject card)
    {
        card.AddPanel("Card", Theme.Panels.Card);
        // From 20 down, a height of 284 ends at 304, level with the lower edge of the action
        // buttons.
        var ground = PortraitGround.Add(card).At(Anchor.TopLeft, 20, -20, PictureWidth, Height - 52).Object;
        Body = ground.AddImage("Player", null);
        (Body.Object.Rect.Pivot, Body.CatchesPointer) = (Anchor.Bottom, true);
        // Negative margins let the figure reach beyond its ground, by 10 at each side and 14 at
        // the top.
        Body.Fill(-10, 2, -10, -14).Object.AddComponent<Hopping>(static player => player.IsPatient = true);

        Details = card.AddCustomButton(IconSet.Info, Theme.Buttons.Normal).At(Anchor.BottomLeft, 12, 18, 72, 72);

        // Three characters are one more than the highest number needs, so 100 can be typed and is
        // then refused by Renumber.
        Number = card.AddInputField("Number", "", limit: 3).At(Anchor.TopLeft, Left, -20, 96, 66);
        Number.View?.Centers = true;
        // The number field is 96 wide, so 104 leaves a gap of 8. On the right, 92 keeps clear of
        // the close button, which sticks out by 12 and covers 72 of the card.
        Name = card.AddInputField("Name", "").Row(20, 66, Left + 104, 92);
        Close = card.AddCustomButton(IconSet.Close, Theme.Buttons.Danger).At(Anchor.TopRight, 12, 12, 84, 84);

        var facts = card.AddRow("Facts", gap: 12).Row(94, 52, Left, Right);
        Type = facts.AddLabel("Type", "", Theme.Texts.CardTitle with { Size = 28 }, TextAlign.Left);
        // A button rather than a plain label, because a click on the status starts a swap.
        Place = facts.AddCustomButton("Status", s_status).Wide(170);
        Status = Place.Content!.Object.AddLabel("Text", "", Theme.Texts.Caption with { Size = 21 }).Fill(8, 0, 8, 0);
        Powerup = facts.AddCustomButton("Power-up", Theme.Buttons.Plain).Wide(104);
        PowerupIcon = Powerup.Content!.Object.AddImage("Icon", null).At(Anchor.Left, 8, 0, 44, 44);
        PowerupCost = Powerup.Content.Object.AddLabel("Cost", "", Theme.Texts.CardNumber with { Size = 28 }).At(Anchor.Right, -8, 0, 40, 44);

        // At size 22 and line height 1.15 a line takes about 25, so the row of 62 has room for
        // two.
        Description = card.AddLabel("Description", "", Theme.Texts.Body with { Size = 22, LineHeight = 1.15f }, TextAlign.Left).Row(150, 62, Left, Right);

        var actions = card.AddRow("Actions", gap: 14).Row(218, 86, Left, Right);
        Swap = actions.AddCustomButton("Swap", LocMan.Get("LINEUP_SWAP"), s_swap, icon: IconSet.Replay);
        Upgrade = actions.AddCustomButton("Upgrade", LocMan.Get("LINEUP_UPGRADE"), s_upgrade, icon: IconSet.Bolt);
    }

    /// <summary>Only what can be had shines.</summary>
    public void ShowUpgrade(bool isReady) => Upgrade.Style = isReady ? s_upgrade : s_noUpgrade;
}
