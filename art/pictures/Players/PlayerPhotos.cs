/*
 * Builds a team with one player of every type, dresses it in white and has a portrait taken of
 * each in an unseen window. The team is gathered before the scene loads, the portraits are
 * requested while it loads, and AfterFrame polls until they are all taken. Then everything is
 * saved in a single pass and the app quits.
 */
using SkiaSharp;
using Zendria.Client.Figures;
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Core.Customization;
using Zendria.Core.Model;
using Zendria.Engine;
using Zendria.Engine.Graphics;
using Zendria.Engine.Hosting;
using Zendria.Engine.Time;
using Zendria.Pictures.Store;

namespace Zendria.Pictures.Players;

/// <summary>Photographs a player of every kind, in a white kit that belongs to no club. The first of each body also stands for all others.</summary>
internal sealed class PlayerPhotos : IFrameSystem
{
    private readonly GameApp _app;
    private readonly string _folder;
    /// <summary>
    /// Field initialisers run before the constructor's body, so the players exist when the scene
    /// asks for their portraits.
    /// </summary>
    private readonly IReadOnlyList<TeamPlayer> _players = Gather();
    private IReadOnlyList<PlayerPortrait> _portraits = [];

    private PlayerPhotos(GameApp app, string folder)
    {
        (_app, _folder) = (app, folder);
        app.Scenes.Load(scene => _portraits = [.. _players.Select(player => PortraitStudio.Take(scene, player))]);
    }

    public static void Take(string folder)
    {
        using var host = new WindowHost(new WindowOptions("Zendria Players") { Size = (360, 640), IsUnseen = true, Time = new ManualTime() });
        host.App.System(app => new PlayerPhotos(app, folder));
        host.Run();
    }

    public void BeforeFrame() { }

    public void AfterFrame()
    {
        // The count is tested as well because All is true for an empty list, and the run would end
        // without a picture.
        if (_portraits.Count == 0 || !_portraits.All(static portrait => portrait.IsTaken)) return;
        var bodies = new HashSet<string?>();
        // Zip pairs by position, which holds because the portraits were made from _players in the
        // same order.
        foreach (var (player, portrait) in _players.Zip(_portraits))
        {
            using var head = Copy(portrait.Headshot.Texture);
            using var whole = Copy(portrait.FullBody.Texture);
            // The var pattern matches any value and only names it; Add does the choosing, as it
            // returns false for a body already seen. Of two types with the same body, the first
            // gives the general pictures.
            if (KitFigure.BodyOf(player) is var body && bodies.Add(body))
            {
                PictureFile.Save(head, Path.Combine(_folder, $"{body}-headshot-4444.png"));
                PictureFile.Save(whole, Path.Combine(_folder, $"{body}-fullbody-4444.png"));
            }
            PictureFile.Save(whole, Path.Combine(_folder, $"cards/{player.Type.Tag}-fullbody-4444.png"));
            using var card = Card.Of(player.Type, whole);
            PictureFile.Save(card, Path.Combine(_folder, $"cards/{player.Type.Tag}-4444.png"));
        }
        _app.Quit();
    }

    private static SKBitmap Copy(Texture photo)
    {
        var picture = new SKBitmap(new SKImageInfo(photo.Width, photo.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        photo.CopyPixels(picture.GetPixelSpan());
        return picture;
    }

    private static IReadOnlyList<TeamPlayer> Gather()
    {
        // Must come before the uses of Instance below, which count on it being there.
        CustomizationManager.EnsureRegistered();
        var rules = GameRules.LoadShipped();
        // A team's name chooses its people.
        var team = new UserTeam(rules, "Store");
        // The first four players get the numbers 10, 7, 4 and 1, and the rest 11, 12 and upwards,
        // so no number comes twice.
        foreach (var (i, type) in rules.PlayerTypes.Index())
            team.AddPlayer(new TeamPlayer(rules, $"Player {i + 1}", i < 4 ? 10 - 3 * i : 7 + i, type));
        // Customization is read straight after this call without a null check, so keep the order.
        UserTeam.checkTeamCustomization(team);
        foreach (var slot in team.Customization!.Slots)
        {
            // Prefers the node called plain, then the first of the slot's type, and otherwise
            // keeps what the slot has.
            slot.ChosenNode = CustomizationManager.Instance!.getResourceNode(slot.SwitchableType, "plain")
                ?? CustomizationManager.Instance.getNodesForType(slot.SwitchableType)?[0] ?? slot.ChosenNode;
            // A colour whose palette is missing or has no white keeps its present value.
            foreach (var color in slot.BaseSlot.ColorSlots)
                if (CustomizationManager.Instance.getPalette(color.PaletteTag)?.getColorByTag("white") is { } white) slot.SetColor(color, white);
        }
        return team.Players;
    }
}
