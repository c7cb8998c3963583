/*
 * Builds the panel of the selected player and places its parts for narrow and wide windows. Build
 * creates the PlayerHUD, and the Add methods hand it the controls and connect their clicks to its
 * handlers. Arrange then sets the places, and does so again when the window turns; the switch's
 * own place comes from PlaceSwitch, because it also depends on the selected player. Texts, icons
 * and colours that vary with the player are left empty here and filled by the HUD.
 */
using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>
/// A strip above the turn's button: the power-up on the left, run or kick on the right. A wide window has them at both sides of the
/// turn's bar, where they lie on no tile: run or kick, pressed most, on the left, where a slip only leads to the next player.
/// </summary>
internal static class PlayerHudLayout
{
    /// <summary>Where the choice between run and kick is, from the middle: alone or beside a power-up, and in a wide window.</summary>
    public const float Alone = 0, BesidePowerup = 140, BesideBar = -(TurnBar.Width + SwitchWidth) / 2;

    /// <summary>Of the switch's middle.</summary>
    public const float SwitchHeight = 60;

    private const float Height = 84, SwitchWidth = 256, PowerupWidth = 348;

    // Between run and kick, from the switch's middle: a lesson's frame round KICK leaves RUN to be read.
    private const float Border = 6;

    // The same pictures as on the tiles: they tell what the colours mean.
    private static readonly Sprite? s_run = TilePictures.SpriteOf(TileIcon.Move);
    private static readonly Sprite? s_kick = TilePictures.SpriteOf(TileIcon.LowKick);

    /// <summary>
    /// Needs match.playerSelection and match.tileManager to be set, since both are handed to the
    /// HUD. The HUD starts disabled and is enabled by its OnInit.
    /// </summary>
    public static void Build(SceneObject panels, MatchDirector match)
    {
        var group = panels.AddGroup("Selected player");
        var strip = group.AddGroup("Strip");
        match.playerHUD = group.AddComponent<PlayerHUD>(hud =>
        {
            (hud.Enabled, hud.playerSelection, hud.tileManager) = (false, match.playerSelection, match.tileManager);
            (hud.icoMove, hud.icoKick) = (s_run, s_kick);
            AddSwitch(strip, hud);
            AddHint(strip, hud);
            AddCancel(strip, hud);
            AddPowerup(strip, hud);
            hud.myShutter = strip.AddHiddenShutter();
        });
        // Registered last: Arrange reads match.playerHUD and the shutters that the steps above
        // have set.
        strip.WhenTurned(isWide => Arrange(match.playerHUD, isWide));
    }

    private static void Arrange(PlayerHUD hud, bool isWide)
    {
        // The narrow width of 688 holds the power-up (348), the switch (256) and cancel (72) with
        // 12 left for gaps. From the middle, the power-up reaches from -344 to 4, the switch from
        // 12 to 268 and cancel from 272 to 344. In a wide window the strip is the turn's bar plus
        // 348 on both sides, so the power-up at its right end begins where the bar ends.
        hud.myShutter.Centered(Anchor.Bottom, 0, isWide ? TurnPanelLayout.Edge : TurnPanelLayout.StripBottom, isWide ? TurnBar.Width + 2 * PowerupWidth : 688, Height);
        // Takes the same place as the switch beside a power-up, as PrepareTurn shows either one or
        // the other.
        hud.pnlMoveOnly.Centered(Anchor.Bottom, isWide ? BesideBar : BesidePowerup, 0, SwitchWidth, Height);
        hud.cancelShutter.Centered(isWide ? Anchor.Left : Anchor.Right, 0, 0, 72, Height);
        hud.powerupShutter.Centered(isWide ? Anchor.Right : Anchor.Left, 0, 0, PowerupWidth, Height);
        // Sets the switch's place anew, which otherwise changes only when a player with the ball
        // is selected.
        hud.PlaceSwitch();
    }

    private static void AddSwitch(SceneObject strip, PlayerHUD hud)
    {
        var row = strip.AddGroup("Switch row");
        // The insets are -18 and 18 (84 / 2 = 42 against 60), so the row keeps the strip's height
        // but is shifted by 18. That makes up for PlaceSwitch, which counts SwitchHeight to the
        // switch's middle, while the strip's middle is at 42.
        row.Rect.Stretch(0, Height / 2 - SwitchHeight, 0, SwitchHeight - Height / 2);
        var panel = row.AddGroup("Run or kick");
        panel.AddPanel("Track", Theme.Panels.Glass);
        var selector = panel.AddPanel("Selector", Theme.Panels.BarFill).Centered(Anchor.Center, 0, 0, 122, 68);
        selector.CatchesPointer = false;
        hud.kickSwitch = panel.AddComponent<KickSwitch>(choice =>
        {
            (choice.selectorTransform, choice.width, choice.yOffset) = (selector.Object.Rect, 62, 0);
            (choice.leftIcon, choice.leftText, _) = AddSide(panel, s_run, "GAME_PLAN_RUN", -SwitchWidth / 2, Border, () => choice.Choose(false));
            (choice.rightIcon, choice.rightText, hud.kickButton) = AddSide(panel, s_kick, "GAME_PLAN_KICK", Border, SwitchWidth / 2, () => choice.Choose(true));
            choice.switchEvent += hud.OnKickSwitch;
        });
        hud.pnlMoveKick = panel.AddHiddenShutter().Centered(Anchor.Bottom, 0, 0, SwitchWidth, Height);
    }

    /// <summary>
    /// Makes one half of the switch between left and right, both counted from the switch's middle.
    /// RUN goes from -128 to 6, so it is 134 wide around -61; KICK goes from 6 to 128, so it is 122
    /// wide around 67.
    /// </summary>
    private static (Graphic Icon, Graphic Text, Button Button) AddSide(SceneObject panel, Sprite? sprite, string text, float left, float right, Action choose)
    {
        var side = panel.AddCatcher(text).Centered(Anchor.Center, (left + right) / 2, 0, right - left, Height).Object;
        // Silent, because OnKickSwitch plays the sound of the switch.
        var button = side.AddComponent<CustomButton>(static button => button.playsAudio = false);
        button.Clicked += choose;
        return (
            side.AddImage("Picture", sprite).Centered(Anchor.Left, 8, 0, 42, 42),
            side.AddText(text, Theme.Texts.Caption with { Size = 21 }).Centered(Anchor.Left, 48, 0, 68, 40),
            button);
    }

    /// <summary>
    /// The label starts empty and gets its words from LocalizedText by the key, unlike the labels
    /// that the HUD writes itself.
    /// </summary>
    private static Label AddText(this SceneObject parent, string key, TextStyle style)
    {
        var label = parent.AddLabel("Text", "", style);
        label.Object.AddComponent<LocalizedText>(text => text.LocalizationTag = key);
        return label;
    }

    private static void AddHint(SceneObject strip, PlayerHUD hud)
    {
        var panel = strip.AddPanel("Run only", Theme.Panels.Glass);
        // Picture and text stay empty until TellWhatToTap sets them for runs or kicks.
        hud.onlyIcon = panel.Object.AddImage("Order", null).Centered(Anchor.Left, 14, 0, 52, 52);
        hud.lblOnly = panel.Object.AddLabel("Text", "", Theme.Texts.Caption with { Size = 22 }).Fill(68, 4, 10, 4);
        panel.Object.AddComponent<Pokable>();
        hud.pnlMoveOnly = panel.Object.AddHiddenShutter();
    }

    private static void AddCancel(SceneObject strip, PlayerHUD hud)
    {
        var button = strip.AddCustomButton("Cancel", Theme.Buttons.Danger, hud.OnCancelAction);
        // The large picture shows the order that would be cancelled and is set by ShowCancel; the
        // small cross in the corner stays the same.
        hud.cancelIcon = button.Content!.Object.AddImage("Order", null).Centered(Anchor.Center, -6, 5, 50, 50);
        button.Content.Object.AddIcon(IconSet.Close).Centered(Anchor.BottomRight, -4, 4, 34, 34);
        hud.cancelShutter = button.Object.AddHiddenShutter();
    }

    private static void AddPowerup(SceneObject strip, PlayerHUD hud)
    {
        var box = strip.AddGroup("Power-up");
        // Added before the button and 9 larger on every side, so that it shows as a rim around it.
        hud.puGlow = box.AddPanel("Glow", s_glow).Fill(-9, -9, -9, -9);
        hud.btnActivatePowerup = box.AddCustomButton("Use", s_use, hud.OnActivatePowerup).Fill();
        // Keeps name, price and missing points fully readable while ShowTooExpensive has the
        // button disabled.
        hud.btnActivatePowerup.DisabledAlpha = 1;
        // Answers in place of the disabled button: a tap on a power-up that is too dear pokes the
        // points display.
        hud.btnActivatePowerup.Object.AddComponent<Pokable>(answer => answer.StandsInFor = hud.btnActivatePowerup).Poked += hud.OnTooExpensive;
        var content = hud.btnActivatePowerup.Content!.Object;
        hud.puIcon = content.AddImage("Icon", null).Centered(Anchor.Left, 8, 0, 62, 62);
        hud.puName = content.AddLabel("Name", "", Theme.Texts.Caption with { Size = 24 }, TextAlign.Left).Centered(Anchor.Left, 76, 17, 186, 32);
        // Two lines: what forbids a power-up needs more words than what it does.
        hud.puInfo = content.AddLabel("Effect", "", Theme.Texts.Caption with { Size = 17, Outline = 0.16f }, TextAlign.Left).Centered(Anchor.Left, 76, -17, 194, 42);
        // The HUD colours it by price: GrassDeep if the points suffice, BerryDeep if not.
        hud.puCostBack = content.AddPanel("Cost", s_cost).Centered(Anchor.Right, -8, 0, 70, 46);
        hud.puCostBack.Object.AddIcon(IconSet.Bolt).Centered(Anchor.Left, 0, 0, 38, 38);
        hud.puCostText = hud.puCostBack.Object.AddLabel("Points", "", Theme.Texts.Number with { Size = 30 }).Fill(30, 0, 4, 0);
        hud.powerupShutter = box.AddHiddenShutter();
    }

    private static readonly PanelStyle s_glow = new(34, Theme.Colors.Sun, Theme.Colors.Sun) { Shadow = 6 };
    // Too dear is a fact to read, not a dead button.
    private static readonly ButtonStyle s_use = new(Theme.Colors.Grape, Theme.Colors.GrapeDeep)
    {
        DisabledFace = Theme.Panels.Glass with { Radius = 24 },
    };
    private static readonly PanelStyle s_cost = new(23, Color.White, Theme.Colors.Stone) { Border = 4, BorderColor = Theme.Colors.Ink, Rim = 0.5f };
}
