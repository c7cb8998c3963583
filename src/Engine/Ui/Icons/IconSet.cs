/*
 * Holds the one shared Icon for each picture and ties its name to the painter that draws it.
 * Creating the set paints nothing: an Icon only keeps the delegate, and the first read of its
 * Sprite paints the texture and stores it. Users should therefore take icons from here, since a
 * second Icon with the same painter would make a texture of its own. The name also becomes the
 * texture's name.
 */
namespace Zendria.Engine.Ui.Icons;

public static class IconSet
{
    public static readonly Icon Back = new("Back", SignArt.Back);
    public static readonly Icon Arrow = new("Arrow", SignArt.Arrow);
    public static readonly Icon Close = new("Close", SignArt.Close);
    public static readonly Icon Check = new("Check", SignArt.Check);
    public static readonly Icon Plus = new("Plus", SignArt.Plus);
    public static readonly Icon Minus = new("Minus", SignArt.Minus);
    public static readonly Icon Play = new("Play", SignArt.Play);
    public static readonly Icon Pause = new("Pause", SignArt.Pause);
    public static readonly Icon Replay = new("Replay", SignArt.Replay);
    public static readonly Icon Info = new("Info", SignArt.Info);
    public static readonly Icon Bolt = new("Bolt", SignArt.Bolt);
    public static readonly Icon Whistle = new("Whistle", ToolArt.Whistle);

    /// <summary>
    /// A painter is any method that takes an SKCanvas and draws within the 256 box; Icon scales
    /// that box to the place where it is shown.
    /// </summary>
    public static readonly Icon Settings = new("Settings", ToolArt.Settings);
    public static readonly Icon Search = new("Search", ToolArt.Search);
    public static readonly Icon Edit = new("Edit", ToolArt.Edit);
    public static readonly Icon Sound = new("Sound", ToolArt.Sound);
    public static readonly Icon Clock = new("Clock", ToolArt.Clock);
    public static readonly Icon Lock = new("Lock", ToolArt.Lock);
    public static readonly Icon Chat = new("Chat", ToolArt.Chat);

    public static readonly Icon Coin = new("Coin", PrizeArt.Coin);
    public static readonly Icon Bond = new("Bond", PrizeArt.Bond);
    public static readonly Icon Trophy = new("Trophy", PrizeArt.Trophy);
    /// <summary>
    /// The three trophies share one drawing and differ in colours, yet each has its own Icon and so
    /// its own texture.
    /// </summary>
    public static readonly Icon SilverTrophy = new("Silver trophy", PrizeArt.SilverTrophy);
    public static readonly Icon BronzeTrophy = new("Bronze trophy", PrizeArt.BronzeTrophy);
    public static readonly Icon Crown = new("Crown", PrizeArt.Crown);
    public static readonly Icon Gift = new("Gift", PrizeArt.Gift);

    public static readonly Icon Cards = new("Cards", PackArt.Cards);
    public static readonly Icon Bag = new("Bag", PackArt.Bag);
    public static readonly Icon KitBox = new("Kit box", PackArt.KitBox);
    public static readonly Icon Chest = new("Chest", PackArt.Chest);

    public static readonly Icon Ball = new("Ball", ClubArt.Ball);
    public static readonly Icon Team = new("Team", ClubArt.Team);
    public static readonly Icon Friends = new("Friends", ClubArt.Friends);
    public static readonly Icon Robot = new("Robot", ClubArt.Robot);
    public static readonly Icon NextPlayer = new("Next player", ClubArt.NextPlayer);
    public static readonly Icon Store = new("Store", ClubArt.Store);

    /// <summary>
    /// Static initialisers run in the order of the text, so this list must stay below the fields;
    /// above them it would collect nulls. It is kept by hand: a new field does not appear here
    /// until it is listed, and the silver and bronze trophies are reached through their fields
    /// alone.
    /// </summary>
    public static IReadOnlyList<Icon> All { get; } =
    [
        Back, Arrow, Close, Check, Plus, Minus, Play, Pause, Replay, Info, Bolt, Whistle, Settings, Search, Edit,
        Sound, Clock, Lock, Chat, Coin, Bond, Trophy, Crown, Gift, Ball, Team, Friends, Robot, NextPlayer, Store, Cards, Bag, KitBox, Chest,
    ];
}
