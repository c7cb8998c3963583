/*
 * Builds the controls that present a player on two cards, one for himself and one for his reach,
 * and arranges them for either shape of window. The constructor creates them once and ends with a
 * first layout; Lie may run again whenever the window turns. ShowSquad, ShowCards and ShowGrass
 * fill or hide their parts, while texts, portrait and the tiles of Reach are written from outside
 * through the public fields.
 */
using SkiaSharp;
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.FrontEnd.Portraits;
using Zendria.Client.MatchScene.Visuals.Tiles;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>The player with his power-up above, his reach on a piece of grass below. It fills the width of a screen.</summary>
internal sealed class PlayerDetailsView
{
    public const float Height = 880;

    /// <summary>
    /// Below each other, the cards leave a gap of 20: the first ends at 420, the field starts at
    /// 440 and takes the other 440 of the height.
    /// </summary>
    private const float CardHeight = 420, FieldTop = 440, FieldHeight = Height - FieldTop, GridSize = 350, Size = 372, Edge = 7, Left = 292, Right = 24;
    /// <summary>
    /// In pixels of the painted texture, not on the screen: 7 cells make it 420 wide, 13 make it
    /// 780.
    /// </summary>
    private const int GrassCell = 60;

    private static readonly PanelStyle s_type = new(14, Color.White, Color.White) { Border = 4, BorderColor = Theme.Colors.Ink };
    private static readonly TextStyle s_largeText = Theme.Texts.Body with { Size = 30, Smallest = 20 };
    private static readonly TextStyle s_name = Theme.Texts.CardTitle with { Size = 36, MostLines = 1 };
    private static readonly TextStyle s_squad = Theme.Texts.Strong with { Smallest = 18, MostLines = 1 };
    private static readonly PanelStyle s_frame = new(22, Theme.Colors.Ink, Theme.Colors.Ink);
    /// <summary>
    /// The same two greens as in PaintGrass, so that the keys look like pieces of the pitch.
    /// </summary>
    private static readonly PanelStyle s_ground = new(12, Color.Hex(0x7CC24F), Color.Hex(0x6FB545));
    /// <summary>
    /// Painted when the first view needs it, then shared by later ones.
    /// </summary>
    private static readonly Lazy<Sprite> s_player = new(static () => new Sprite(PaintedTexture.Create("Player on the grass", 128, 128, PaintPlayer)));

    // By the numbers of the grid's tiles.
    private static readonly Sprite[] s_tiles =
    [
        .. new[] { TileIcon.Move, TileIcon.LowKick, TileIcon.Lob, TileIcon.MoveAndLowKick, TileIcon.MoveAndLob }.Select(TilePictures.SpriteOf).OfType<Sprite>(),
    ];

    public readonly Image MainImage;
    public readonly Label Name;
    public readonly Panel TypeBack;
    public readonly Label TypeName;
    public readonly Label Description;
    public readonly SceneObject Powerup;
    public readonly Image PowerupIcon;
    public readonly Label PowerupName;
    public readonly Label PowerupCost;
    public readonly Label PowerupDescription;
    public readonly Label NoPowerup;
    public readonly TileMatrixView Reach;

    private readonly SceneObject _squad;
    private readonly Label _squadText;
    private readonly SceneObject _card;
    private readonly RawImage _ground;
    private readonly SceneObject _field;
    private readonly SceneObject _keys;
    private readonly SceneObject _cards;
    private readonly CardBar _cardBar;
    private readonly Label _cardText;
    private readonly Image _grass;
    private readonly Image _player;
    /// <summary>
    /// The last arrangement, kept so that ShowSquad can repeat it.
    /// </summary>
    private bool _lies;

    public PlayerDetailsView(SceneObject root)
    {
        var card = _card = root.AddPanel("Card", Theme.Panels.Card).Object;
        _ground = PortraitGround.Add(card);
        MainImage = _ground.Object.AddImage("Player", null).Fill(-6, 4, -6, -10);
        Name = card.AddLabel("Name", "", s_name, TextAlign.Left);
        // Like on the tiles of the line-up.
        TypeBack = card.AddPanel("Type", s_type);
        TypeBack.AddGlaze();
        TypeName = TypeBack.Object.AddLabel("Symbol", "", Theme.Texts.Caption with { Size = 24 }).Fill(4, 2, 4, 2);
        Description = card.AddLabel("Description", "", Theme.Texts.Body, TextAlign.TopLeft);

        Powerup = card.AddPanel("Power-up", Theme.Panels.Row).Object;
        PowerupIcon = Powerup.AddImage("Icon", null).At(Anchor.TopLeft, 12, -12, 64, 64);
        PowerupName = Powerup.AddLabel("Name", "", Theme.Texts.Strong with { MostLines = 1 }, TextAlign.Left).Row(12, 34, 88, 12);
        PowerupCost = Powerup.AddLabel("Cost", "", Theme.Texts.Hint, TextAlign.Left).Row(46, 30, 88, 12);
        PowerupDescription = Powerup.AddLabel("Text", "", Theme.Texts.Body with { Size = 21, LineHeight = 1.2f }, TextAlign.TopLeft).Row(84, 108, 16, 12);
        // Takes the same place as the power-up, so at most one of the two may be active.
        NoPowerup = card.AddLabel("No power-up", LocMan.Get("STORE_NO_POWERUP"), Theme.Texts.Hint, TextAlign.TopLeft);

        _field = root.AddPanel("Field", Theme.Panels.Card).Object;
        // Keeps its height when the field grows taller in a wide window, which leaves the room
        // below it free.
        var field = _field.AddGroup("Inside").Row(0, FieldHeight);
        // Larger than the grass by Edge on each side, so a rim of 7 stays visible around it.
        field.AddPanel("Frame", s_frame).At(Anchor.Left, 20, 4, Size + 2 * Edge, Size + 2 * Edge);
        _grass = field.AddImage("Grass", null).At(Anchor.Left, 20 + Edge, 4, Size, Size);
        var scaled = _grass.Object.AddGroup("Scale").Centered(Anchor.Center, 0, 0, GridSize, GridSize);
        // Enlarges the grid from 350 to the 372 of the grass. It needs a group of its own because
        // PlayerDetailsPanel sets the scale of Reach itself for each size of grid and would
        // overwrite this one.
        scaled.Rect.LocalScale = new Vector3(Size / GridSize);
        Reach = scaled.AddGroup("Reach").AddComponent<TileMatrixView>(static view => view.tileSet = s_tiles).Centered(Anchor.Center, 0, 0, GridSize, GridSize);
        // Has no size until ShowGrass knows how large a cell is.
        _player = _grass.Object.AddImage("Player", s_player.Value).Centered(Anchor.Center, 0, 0, 0, 0);
        _keys = field.AddGroup("Keys");
        AddKey(_keys, "STORE_REACH_RUN", PlayerDetailsPanel.T_MOVE, 84);
        AddKey(_keys, "STORE_REACH_KICK", PlayerDetailsPanel.T_KICK, 4);
        AddKey(_keys, "STORE_REACH_LOB", PlayerDetailsPanel.T_LOB, -76);
        _cards = field.AddGroup("Cards").At(Anchor.BottomRight, -20, 14, 232, 146);
        _cardBar = new CardBar(_cards);
        _cardBar.Track.Row(0, 50, 4, 0);
        _cardText = _cards.AddLabel("Text", "", Theme.Texts.Body with { Size = 21, LineHeight = 1.2f, MostLines = 3, Smallest = 16 }, TextAlign.Top).Row(60, 84);
        _squad = root.AddGroup("Squad");
        _squad.AddIcon(IconSet.Team).At(Anchor.Left, 0, 0, 38, 38);
        _squadText = _squad.AddLabel("Text", "", s_squad, TextAlign.Left).Fill(46, 0, 0, 0);
        // Must come last: it places controls from all the steps above, and several have no
        // position before it.
        Lie(false);
    }

    /// <param name="count">How many of his kind the user has already.</param>
    public void ShowSquad(int count)
    {
        // Must precede Lie, which looks at whether the squad line is active to choose the height
        // of the description.
        _squad.SetActive(count > 0);
        _squadText.Text = LocMan.Format("STORE_IN_SQUAD", count);
        Lie(_lies);
    }

    /// <summary>Puts both cards side by side, with room for the button that buys below the grass, or below each other.</summary>
    public void Lie(bool lies)
    {
        _lies = lies;
        var size = StoreFraming.WideSize;
        // Gives both cards the same width with 20 between them. For a width of 1600 it is 810: the
        // player's card ends 810 before the right edge, at 790, and the field starts at 810.
        var beside = lies ? (size.X + FieldTop - CardHeight) / 2 : 0;
        _card.Row(0, lies ? size.Y : CardHeight, 0, beside);
        _field.Row(lies ? 0 : FieldTop, lies ? size.Y : FieldHeight, beside);
        TypeBack.At(Anchor.TopLeft, lies ? 34 : 10, lies ? -34 : -10, 92, 48);
        // Whoever has more room above and below him also gets more to his sides.
        var (wider, taller) = lies ? (90, size.Y - CardHeight) : (0, 0);
        // Picture and texts grow together: the ground ends at 270, or 360 when wider, and the name
        // starts 22 further right, at 292 or 382. Below the ground 30 of the card stay free either
        // way.
        _ground.At(Anchor.TopLeft, 20, -20, 250 + wider, 370 + taller);
        Name.Row(22, lies ? 56 : 48, Left + wider, lies ? Right : Right + 60);
        // With the squad line below it, the text must end at 146, where that line starts.
        // Otherwise it may go on until shortly before the power-up, at 176 of 190 in the narrow
        // layout.
        Description.Row(lies ? 90 : 80, !lies && _squad.ActiveSelf ? 66 : 96 + taller, Left + wider, Right);
        (Name.Style, Description.Style) = lies ? (s_name with { Size = 46 }, s_largeText) : (s_name, Theme.Texts.Body);
        // Right above the button that buys, or else where he is described.
        if (lies) _squad.Row(436, 56, beside + 30, 30);
        else _squad.Row(146, 38, Left, Right);
        // Starts from s_squad each time, so nothing is left over from the other layout.
        _squadText.Style = s_squad with { Size = lies ? 30 : 25 };
        Powerup.Row(190 + taller, 200, Left + wider, Right);
        NoPowerup.Row(190 + taller, 60, Left + wider, Right);
    }

    private static void AddKey(SceneObject field, string text, int tile, float y)
    {
        var key = field.AddPanel("Key", s_ground).At(Anchor.Left, Size + 58, y, 60, 60).Object;
        // The tile's number is also its index in s_tiles, so the order there must follow the T_
        // constants, which start at 0 with T_MOVE.
        key.AddImage("Tile", s_tiles[tile]);
        field.AddLabel(text, LocMan.Get(text), Theme.Texts.Strong, TextAlign.Left).At(Anchor.Left, Size + 130, y, 118, 60);
    }

    /// <summary>The other way to him: cards. Without any, the keys have the place for themselves.</summary>
    public void ShowCards(CardProgress? progress)
    {
        _cards.SetActive(progress is not null);
        // Moves the keys up by 70 to make room for the cards in the lower corner.
        _keys.Rect.AnchoredPosition = new Vector2(0, progress is null ? 0 : 70);
        if (progress is null) return;
        _cardBar.Show(progress);
        _cardText.Text = LocMan.Format("CARDS_PURPOSE", progress.Needed);
    }

    /// <summary>One square for each cell; the player stands on the one in the middle.</summary>
    public void ShowGrass(int side)
    {
        // The width of the texture tells for how many cells it was painted, so grass of the same
        // size isn't painted again. On the first call there is no sprite, and the comparison
        // fails.
        if (_grass.Sprite?.Texture.Width == side * GrassCell) return;
        _grass.Sprite = new Sprite(PaintedTexture.Create("Grass", side * GrassCell, side * GrassCell, canvas => PaintGrass(canvas, side)));
        // A little smaller than his cell: with 7 cells, 372 / 7 is about 53, and he gets about 49.
        _player.Object.Rect.SizeDelta = new Vector2(Size / side * 0.92f);
    }

    private static void PaintGrass(SKCanvas canvas, int side)
    {
        using var edge = new SKRoundRect(SKRect.Create(side * GrassCell, side * GrassCell), 26);
        // The clip has to be set before anything is drawn, or the corners would stay square.
        canvas.ClipRoundRect(edge, SKClipOperation.Intersect, true);
        canvas.Clear(new SKColor(0xFF7CC24F));
        using var dark = Brush.Fill(new SKColor(0xFF6FB545));
        // Counts the cells row by row and darkens the odd ones. This makes a chequered pattern as
        // long as the side is odd: with 7, cell 1 is the second in the first row and cell 7 the
        // first in the second row. An odd side also gives the player a cell in the exact middle.
        for (var i = 1; i < side * side; i += 2) canvas.DrawRect(i % side * GrassCell, i / side * GrassCell, GrassCell, GrassCell, dark);
    }

    private static void PaintPlayer(SKCanvas canvas)
    {
        using var rim = Brush.Fill(Theme.Colors.Ink.ToSkia());
        using var face = Brush.Shade(6, 122, Theme.Colors.Sun.ToSkia(), Theme.Colors.SunDeep.ToSkia());
        // The face, drawn over this with a radius smaller by 8, leaves a dark rim.
        canvas.DrawCircle(64, 64, 63, rim);
        canvas.DrawCircle(64, 64, 55, face);
        IconSet.Team.Paint(canvas, SKRect.Create(22, 22, 84, 84));
    }
}
