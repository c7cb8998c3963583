/*
 * Builds the home screen with five main tabs and flicks through its arenas. BuildHome is shared
 * with pages that start at home and may add panels of their own, and Card gives them access to the
 * carousel. The script drags from card to card and ends with a click on one that is out of reach.
 */
using Zendria.Client.FrontEnd.Arenas;
using Zendria.Client.FrontEnd.Home;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Services.Localisation;
using Zendria.Gallery.Screens.Samples;
using Zendria.Gallery.Screens.Start;

namespace Zendria.Gallery.Screens.Play;

/// <summary>The front end's home, with a tab bar.</summary>
internal sealed class PlayPage : IGalleryScene
{
    public string Name => "Screens/Play";

    /// <summary>
    /// A fraction of the screen, multiplied by Size to get pixels.
    /// </summary>
    private static readonly Vector2 s_middle = new(0.5f, 0.45f);

    /// <summary>
    /// The column as a fraction, so 2.5 lies halfway between cards 2 and 3.
    /// </summary>
    private static float Place => Home.arenaCarousel.GetClosestColumnForHorizontalPositionF(Home.arenaCarousel.myScroller!.HorizontalPosition);

    private static Vector2 Size => Home.App.Graphics.Size;

    private static PlayPanel Home => UIManager.FindPanel<PlayPanel>("play")!;

    public void Build(Scene scene) => BuildHome(scene);

    public static void BuildHome(Scene scene, Action<UIManager>? addOthers = null)
    {
        scene.Add("Texts").AddComponent<LocMan>();
        SampleSession.Open(scene).FillMatches();
        // The order of the AddMain calls puts play in the middle of the five.
        HubLayout.BuildFrontEnd(scene, hub =>
        {
            Entrance.AddTo(hub, "play");
            hub.AddMain<Hub.DemoScreen>("store", IconSet.Store);
            hub.AddMain<NuTeamPanel>("team", IconSet.Team);
            hub.AddMain<PlayPanel>("play", IconSet.Ball);
            hub.AddMain<Hub.DemoScreen>("leagues", IconSet.Trophy);
            hub.AddMain<Hub.DemoScreen>("friends", IconSet.Friends);
            addOthers?.Invoke(hub);
        });
    }

    public void Script(GalleryScript script)
    {
        script.Until("the screen is shown", static () => PlayPanel.canStartArena && !UIManager.Fader.IsAnimating);
        Flick(script, 2);
        Flick(script, 3);
        script.Click("the next arena is out of reach", static () => Card(4).btnArenaIcon.Object);
    }

    private static void Flick(GalleryScript script, int next)
    {
        // In units of the design, and turned into pixels by canvasScale only when the drag runs.
        // With a design 1000 wide and a scale of 2, the finger goes 600 pixels to the left.
        var way = new Vector2(-0.3f * Canvas.DesignSize.X, 0);
        script.Drag($"flick to card {next}", static () => s_middle * Size, () => s_middle * Size + way * UIManager.canvasScale);
        // A whole number is reached only when the card is centred; 0.02 of a column is left for
        // rounding.
        script.Until("it stands in the middle", () => Math.Abs(Place - next) < 0.02f);
    }

    internal static ArenaItem Card(int number) => (ArenaItem)Home.arenaCarousel.ItemControllers[number];
}
