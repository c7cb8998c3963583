/*
 * Builds the store's front screen and keeps its proportions. The constructor puts the loading sign
 * and the main shutter into the same body, for StorePanel to show one or the other, and stacks the
 * featured shelf above the halves with doors and money. StorePanel calls Fit from its OnFrame, and
 * ShowCategories whenever it prepares or refreshes the goods. Doors, pictures and s_doors belong
 * together by position.
 */
using Zendria.Client.FrontEnd.Common;
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Controls;
using Zendria.Client.Ui.Effects;
using Zendria.Client.Ui.Lists;
using Zendria.Engine.Ui.Icons;

namespace Zendria.Client.FrontEnd.Shop;

/// <summary>Three shelves: what is featured, the doors to all kinds of goods, and money.</summary>
internal sealed class StoreView
{
    // What sticks out of a tile at the top lies over the gap below the heading.
    private const float Overhang = 16;

    private const float Gap = 12, HeadingHeight = 42, MoneyHeight = MoneyItemController.Height + 18;

    // In a wide window, a day's offers fill a row at about this size.
    private const float MostScale = 1.44f, DoorsWidth = 940, MostWidth = 2300;

    // What stands on each door: the kind of part and one of its designs.
    private static readonly (string Title, string Type, string Tag)[] s_doors =
    [
        ("STORE_CAT_SHIRTS", "jersey-shirts", "sash"), ("STORE_CAT_SHORTS", "jersey-shorts", "side-stripe"),
        ("STORE_CAT_SOCKS", "jersey-socks", "hoops"), ("STORE_CAT_CLEATS", "jersey-cleats", "stripes"),
        ("STORE_CAT_PLAYERS", "", "atk2-0-0"), ("STORE_CAT_CREST_LOGOS", "team-crests", "paw"),
        ("STORE_SHAPES", "team-crest-backgrounds", "shield"), ("STORE_CAT_STICKERS", "", "emo-cool"),
    ];

    public readonly Shutter Main;
    public readonly Shutter Loading;
    public readonly SceneObject FeaturedContent;
    public readonly MarketItemList Featured;
    public readonly MarketItemList Dezoz;
    public readonly MoneyButtonController Money;
    /// <summary>
    /// In the order of s_doors. StorePanel zips them with its click handlers by position, so a door
    /// that is added or moved there needs its handler at the same place.
    /// </summary>
    public readonly IReadOnlyList<CustomButton> Categories;

    /// <summary>
    /// One for each door, in the same order, since ShowCategories zips them with s_doors.
    /// </summary>
    private readonly List<Image> _pictures = [];
    private readonly SceneObject _halves, _doors;
    /// <summary>
    /// The room, featured scale and number of money tiles that Fit last worked with.
    /// </summary>
    private (Vector2, float, int) _fitted;

    public StoreView(SceneObject screen)
    {
        var frame = screen.AddStoreFrame(LocMan.Get("STORE_TITLE"), hasTabs: true).Widen();
        Money = frame.Head.GetComponentInChildren<MoneyButtonController>()!;
        Loading = AddLoading(frame.Body.AddGroup("Loading"));
        Main = frame.Body.AddGroup("Main").AddShutter(speed: 4, grows: false);
        var shelves = Main.Object.AddStack("Shelves", Gap, 0);
        AddHeading(shelves, "STORE_FEATURED");
        FeaturedContent = shelves.AddGroup("Featured");
        Featured = AddShelf(FeaturedContent, StoreItemController.Template, new Vector2(StoreItemView.Width, StoreItemView.Height));
        _halves = shelves.AddHalves("Halves", Gap);
        _doors = _halves.AddStack("Doors", Gap);
        // Eight doors in chunks of 4 make two rows. The collection expression runs AddDoors
        // through exactly once, and only that creates the doors.
        Categories = [.. s_doors.Chunk(4).SelectMany(row => AddDoors(_doors.AddRow("Row", Gap), row))];
        var money = _halves.AddStack("Money", Gap).Tall(HeadingHeight + Gap + MoneyHeight);
        AddHeading(money, "STORE_MONEY");
        Dezoz = AddShelf(money.AddGroup("Shelf"), MoneyItemController.Template, new Vector2(MoneyItemController.Width, MoneyItemController.Height));
        Main.Object.Rect.MostWidth = MostWidth;
        // The scale that results is part of what Fit compares, so a turn also leads to a new
        // height for the shelf.
        screen.WhenTurned(isWide => Featured.mostScale = isWide ? MostScale : 1);
    }

    /// <summary>The offers take no more height than they need. Where money has no room beside the doors, it stands two by two.</summary>
    public void Fit()
    {
        var room = _halves.Rect.Rect.Size;
        // Keeps the layout from being set again while nothing it depends on has changed.
        if (_fitted == (room, Featured.scale, Dezoz.Count)) return;
        _fitted = (room, Featured.scale, Dezoz.Count);
        FeaturedContent.Tall(StoreItemView.Height * Featured.scale + 18);
        var (isWide, tile) = (Featured.App.Graphics.IsWide, new Vector2(MoneyItemController.Width, MoneyItemController.Height) + new Vector2(Gap));
        // Each tile counts with its gap. If that made 200, five tiles would need 940 + 5 * 200 =
        // 1940, and a wide window with less room than this gets two rows.
        var isNarrow = isWide && room.X < DoorsWidth + Dezoz.Count * tile.X;
        (Dezoz.rows, Dezoz.mostScale) = (isNarrow ? 2 : 1, isNarrow ? 0 : isWide ? MostScale : 1);
        // Two rows share what the heading and two gaps leave: of a height of 400, 400 - 42 - 24 =
        // 334 remain, or 167 for each row with its gap.
        if (isNarrow) Dezoz.scale = (room.Y - HeadingHeight - 2 * Gap) / (2 * tile.Y);
        // The integer division rounds the columns up: five tiles in two rows need (5 + 1) / 2 = 3.
        // The doors get the width that these columns and a margin leave.
        _doors.Wide(isNarrow ? room.X - (Dezoz.Count + 1) / 2 * tile.X * Dezoz.scale - ScreenFrame.Margin : DoorsWidth);
    }

    /// <summary>In the colours that the team wears now.</summary>
    public void ShowCategories()
    {
        // Doors with a type show that part. The two without one take a sticker's thumbnail or a
        // player's card, and the sticker's picture stays empty while there are no runtime
        // stickers.
        foreach (var (picture, (title, type, tag)) in _pictures.Zip(s_doors))
        {
            if (type.Length > 0) picture.ShowPart(type, tag, false);
            else picture.Sprite = title == "STORE_CAT_STICKERS" ? UIManager.runtimeStickers?.Get(tag)?.Thumbnail : ItemPictures.FindCard(tag);
        }
    }

    private static Shutter AddLoading(SceneObject sign)
    {
        sign.AddIcon(IconSet.Ball).Centered(Anchor.Center, 0, 70, 170, 170).Object.AddComponent<RectSpinner>(static spinner => spinner.speed = 5);
        sign.AddLabel("Text", LocMan.Get("STORE_LOADING"), Theme.Texts.Heading).At(Anchor.Center, 0, -70, 600, 70);
        return sign.AddShutter(speed: 4, grows: false);
    }

    private static void AddHeading(SceneObject shelves, string text) =>
        shelves.AddLabel("Heading", LocMan.Get(text), Theme.Texts.Heading with { Size = 34 }, TextAlign.Left).Tall(HeadingHeight);

    private static MarketItemList AddShelf(SceneObject shelf, Template tile, Vector2 size)
    {
        // The list reaches above its shelf by Overhang, and its top padding includes the same
        // amount, so the two have to change together.
        var list = shelf.AddStrip<MarketItemList, MarketItemWrapper>("Items", list =>
        {
            (list.listItemTemplate, list.itemSize, list.hSpacing, list.vSpacing) = (tile, size, Gap, Gap);
            (list.paddingTop, list.paddingLeft, list.paddingRight) = (14 + Overhang, ScreenFrame.Margin, ScreenFrame.Margin);
        });
        // From edge to edge of the screen.
        return list.Fill(-ScreenFrame.Margin, 0, -ScreenFrame.Margin, -Overhang);
    }

    /// <summary>
    /// An iterator: a button and its picture come into being only when the caller asks for the next
    /// one, and enumerating twice would add them twice.
    /// </summary>
    private IEnumerable<CustomButton> AddDoors(SceneObject row, IEnumerable<(string Title, string Type, string Tag)> doors)
    {
        foreach (var (title, _, _) in doors)
        {
            var button = row.AddCustomButton(title, Theme.Buttons.Row);
            var content = button.Content!.Object;
            // A player's card has an edge of its own.
            _pictures.Add(content.AddImage("Picture", null).Fill(10, 36, 10, title == "STORE_CAT_PLAYERS" ? 14 : 6));
            var name = content.AddLabel("Name", LocMan.Get(title), Theme.Texts.Strong with { Size = 24, Smallest = 16 });
            (name.Object.Rect.AnchorMax, name.Object.Rect.OffsetMin, name.Object.Rect.OffsetMax) = (Anchor.BottomRight, new Vector2(4, 6), new Vector2(-4, 40));
            yield return button;
        }
    }
}
