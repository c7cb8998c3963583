using SkiaSharp;
using Zendria.Client.FrontEnd.TeamStore.Portraits;
using Zendria.Client.MatchScene.Visuals.Figures;
using Zendria.Core.Customization;
using Zendria.Core.Model;
using Zendria.Engine;
using Zendria.Engine.Graphics;
using Zendria.Engine.Hosting;

namespace Zendria.Pictures.Players;

/// <summary>Photographs one player for each body, in a white kit that belongs to no club.</summary>
internal sealed class PlayerPhotos : IFrameSystem
{
    private static readonly string[] s_types = ["mid0-0-0", "atk0-0-0", "def0-0-0", "glk0-0-0"];

    private readonly GameApp _app;
    private readonly string _folder;
    private readonly IReadOnlyList<TeamPlayer> _players = Gather();
    private IReadOnlyList<PlayerPortrait> _portraits = [];

    private PlayerPhotos(GameApp app, string folder)
    {
        (_app, _folder) = (app, folder);
        app.Scenes.Load(scene => _portraits = [.. _players.Select(player => PortraitStudio.Take(scene, player))]);
    }

    /// <summary>Needs a screen, or a virtual one.</summary>
    public static void Take(string folder)
    {
        using var host = new WindowHost(new WindowOptions("Zendria Players") { Size = (360, 640), Silent = true });
        host.App.System(app => new PlayerPhotos(app, folder));
        host.Run();
    }

    public void BeforeFrame() { }

    public void AfterFrame()
    {
        if (_portraits.Count == 0 || !_portraits.All(static portrait => portrait.IsTaken)) return;
        foreach (var (player, portrait) in _players.Zip(_portraits)) Save(KitFigure.BodyOf(player), portrait);
        _app.Quit();
    }

    private void Save(string? body, PlayerPortrait portrait)
    {
        Save(portrait.Headshot.Texture, $"{body}-headshot-4444.png");
        Save(portrait.FullBody.Texture, $"{body}-fullbody-4444.png");
    }

    private void Save(Texture photo, string name)
    {
        using var picture = new SKBitmap(new SKImageInfo(photo.Width, photo.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        photo.CopyPixels(picture.GetPixelSpan());
        PictureFile.Save(picture, Path.Combine(_folder, name));
    }

    private static IReadOnlyList<TeamPlayer> Gather()
    {
        CustomizationManager.EnsureRegistered();
        var rules = GameRules.LoadShipped();
        var team = new UserTeam(rules, "Free agents");
        foreach (var (i, tag) in s_types.Index())
            team.AddPlayer(new TeamPlayer(rules, $"Player {i + 1}", 10 - 3 * i, rules.GetPlayerType(tag)!));
        UserTeam.checkTeamCustomization(team);
        foreach (var slot in team.Customization!.Slots)
        {
            slot.ChosenNode = CustomizationManager.Instance!.getResourceNode(slot.SwitchableType, "plain")
                ?? CustomizationManager.Instance.getNodesForType(slot.SwitchableType)?[0] ?? slot.ChosenNode;
            foreach (var color in slot.BaseSlot.ColorSlots)
                if (CustomizationManager.Instance.getPalette(color.PaletteTag)?.getColorByTag("white") is { } white) slot.SetColor(color, white);
        }
        return team.Players;
    }
}
