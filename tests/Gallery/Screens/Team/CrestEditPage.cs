/*
 * Shows the crest editor on a sample session and plays a few choices in it, ending with a drag on
 * the colour wheel. Each step looks its target up only when it runs, so it sees the list as the
 * earlier clicks left it.
 */
using Zendria.Client.Customization.Editing;
using Zendria.Client.FrontEnd.Kits;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.Team;

/// <summary>Picks an emblem, goes over to the shapes and turns a wheel of colours.</summary>
internal sealed class CrestEditPage : ScreenPage<CrestEditPanel>
{
    private static NuCustomizationController Editor => Screen.Object.GetComponentInChildren<NuCustomizationController>()!;

    protected override void Prepare(CrestEditPanel screen) => SampleSession.Open(screen.Object.Scene);

    protected override void Play(GalleryScript script)
    {
        script.Click("Another emblem", static () => Editor.custList.ItemControllers[7].Object);
        script.Click("Shapes", static () => Screen.Object.GetComponentsInChildren<Button>().First(static button => button.Object.Name == "Shape").Object);
        script.Click("Another shape", static () => Editor.custList.ItemControllers[5].Object);
        // Y counts from the lower edge, so this drags 120 pixels down.
        script.Drag("Turn the wheel", () => Wheel, () => Wheel - new Vector2(0, 120));
    }

    private static Vector2 Wheel => GalleryScript.MiddleOf(Editor.colorPicker2.Object);
}
