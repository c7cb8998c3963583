using Zendria.Client.Ui.Effects;

namespace Zendria.Client.FrontEnd.Common;

/// <summary>
/// What the first screens share: the game's name above the heroes of the title picture, and room below them. In a wide window
/// both stand beside the heroes, as large as there is room.
/// </summary>
internal sealed class TitleStage
{
    /// <summary>What a wide window leaves to the heroes.</summary>
    private const float HeroesShare = 0.63f;

    private const float LogoHeight = 216, WideMargin = 40;

    /// <summary>The room's size, and how far it lies above the lower edge of a tall window.</summary>
    public TitleStage(SceneObject screen, float width, float height, float bottom)
    {
        Heroes = screen.AddGroup("Heroes");
        var top = screen.AddGroup("Top");
        var side = screen.AddGroup("Side");
        var column = side.AddGroup("Column").GrowInWideWindow(width, height + LogoHeight);
        Room = column.AddGroup("Room").At(Anchor.Bottom, 0, 0, width, height);
        Logo = GameLogo.Add(top, LocMan.Get("GAME_NAME")).Object;
        screen.WhenTurned(isWide =>
        {
            Heroes.Rect.AnchorMax = new Vector2(isWide ? HeroesShare : 1, 1);
            Logo.SetParent(isWide ? column : top, keepWorld: false);
            Logo.Rect.AnchoredPosition = new Vector2(0, isWide ? 0 : -60);
            column.GetComponent<GrowToRoom>()!.Smallest = isWide ? 0.8f : 1;
            if (!isWide) side.At(Anchor.Bottom, 0, bottom, width, height);
            else
            {
                side.Rect.Stretch(0, WideMargin, WideMargin, WideMargin);
                side.Rect.AnchorMin = new Vector2(HeroesShare, 0);
            }
        });
    }

    /// <summary>Where they stand, or others in their place.</summary>
    public SceneObject Heroes { get; }

    public SceneObject Room { get; }

    public SceneObject Logo { get; }
}
