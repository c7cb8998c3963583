using Zendria.Client.MatchScene.Control.Layout;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Client.Services.Localisation;
using Zendria.Client.Ui;
using Zendria.Client.Ui.Controls;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics.Flat;
using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;
using Zendria.Engine.Ui.Icons;
using Zendria.Engine.Ui.Styling;

namespace Zendria.Client.MatchScene.Control.Planning;

/// <summary>A strip above the turn's button: the power-up on the left, run or kick on the right.</summary>
internal static class PlayerHudLayout
{
    private const float Height = 120;

    // The same pictures as on the tiles: they tell what the colours mean.
    private static readonly Sprite? s_run = TilePictures.SpriteOf(TileIcon.Move);
    private static readonly Sprite? s_kick = TilePictures.SpriteOf(TileIcon.LowKick);

    public static void Build(SceneObject panels, DoZiriVadeded match)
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
            hud.myShutter = strip.AddHiddenShutter().Centered(Anchor.Bottom, 0, 150, 700, Height);
        });
    }

    private static void AddSwitch(SceneObject strip, PlayerHUD hud)
    {
        var panel = strip.AddGroup("Run or kick");
        var button = panel.AddPanel("Track", Theme.Panels.Glass).Object.AddComponent<CustomButton>(static track => track.playsAudio = false);
        var selector = panel.AddPanel("Selector", Theme.Panels.BarFill).Centered(Anchor.Center, 0, 0, 126, 96);
        selector.CatchesPointer = false;
        hud.kickSwitch = panel.AddComponent<KickSwitch>(choice =>
        {
            (choice.selectorTransform, choice.width, choice.yOffset) = (selector.Object.Rect, 64, 0);
            (choice.leftIcon, choice.leftText) = AddSide(panel, s_run, "GAME_PLAN_RUN", -64);
            (choice.rightIcon, choice.rightText) = AddSide(panel, s_kick, "GAME_PLAN_KICK", 64);
            choice.switchEvent += hud.OnKickSwitch;
            button.Clicked += choice.OnSwitch;
        });
        hud.pnlMoveKick = panel.AddHiddenShutter().Centered(Anchor.Bottom, 0, 0, 268, 112);
    }

    private static (Graphic Icon, Graphic Text) AddSide(SceneObject panel, Sprite? sprite, string text, float x) => (
        panel.AddImage(text, sprite).Centered(Anchor.Center, x, 14, 58, 58),
        panel.AddText(text, Theme.Texts.Caption with { Size = 22 }).Centered(Anchor.Center, x, -32, 120, 30));

    private static Label AddText(this SceneObject parent, string key, TextStyle style)
    {
        var label = parent.AddLabel("Text", "", style);
        label.Object.AddComponent<LocalizedText>(text => text.LocalizationTag = key);
        return label;
    }

    private static void AddHint(SceneObject strip, PlayerHUD hud)
    {
        var panel = strip.AddPanel("Run only", Theme.Panels.Glass).Centered(Anchor.Bottom, 140, 24, 268, 72);
        panel.Object.AddImage("Run", s_run).Centered(Anchor.Left, 14, 0, 52, 52);
        panel.Object.AddText("GAME_PLAN_RUN_ONLY", Theme.Texts.OnColor with { Size = 22 }).Fill(70, 4, 10, 4);
        hud.pnlMoveOnly = panel.Object.AddHiddenShutter();
    }

    private static void AddCancel(SceneObject strip, PlayerHUD hud)
    {
        var button = strip.AddCustomButton("Cancel", Theme.Buttons.Danger, hud.OnCancelAction).Centered(Anchor.Right, 0, 0, 72, 112);
        hud.cancelIcon = button.Content!.Object.AddImage("Order", null).Centered(Anchor.Top, 0, -8, 50, 50);
        button.Content.Object.AddIcon(IconSet.Close).Centered(Anchor.Bottom, 0, 6, 44, 44);
        hud.cancelShutter = button.Object.AddHiddenShutter();
    }

    private static void AddPowerup(SceneObject strip, PlayerHUD hud)
    {
        var box = strip.AddGroup("Power-up");
        hud.puGlow = box.AddPanel("Glow", s_glow).Fill(-9, -9, -9, -9);
        hud.btnActivatePowerup = box.AddCustomButton("Use", Theme.Buttons.Special, hud.OnActivatePowerup).Fill();
        var content = hud.btnActivatePowerup.Content!.Object;
        hud.puIcon = content.AddImage("Icon", null).Centered(Anchor.Left, 14, 0, 84, 84);
        hud.puName = content.AddLabel("Name", "", Theme.Texts.Caption, TextAlign.Left).Fill(106, 8, 70, 8);
        hud.puCostBack = content.AddPanel("Cost", s_cost).Centered(Anchor.Right, -12, 0, 54, 54);
        hud.puCostText = hud.puCostBack.Object.AddLabel("Points", "", Theme.Texts.Number).Fill();
        hud.powerupShutter = box.AddHiddenShutter().Centered(Anchor.Left, 0, 0, 330, 112);
    }

    private static readonly PanelStyle s_glow = new(34, Theme.Colors.Sun, Theme.Colors.Sun) { Shadow = 6 };
    private static readonly PanelStyle s_cost = new(27, Color.White, Theme.Colors.Stone) { Border = 4, BorderColor = Theme.Colors.Ink, Rim = 0.5f };
}
