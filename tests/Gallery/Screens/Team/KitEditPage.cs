/*
 * Shows the kit editor and plays a script that opens the shirt, waits for the zoom, picks a
 * neighbouring design and drags upwards from the middle of a colour wheel. Prepare opens the
 * sample session and builds the jersey renderer in the same scene.
 */
using Zendria.Client.Customization;
using Zendria.Client.Customization.Editing;
using Zendria.Client.FrontEnd.Kits;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Screens.Team;

/// <summary>Opens the shirt, picks another one, and turns a wheel of colours.</summary>
internal sealed class KitEditPage : ScreenPage<KitEditPanel>
{
    protected override void Prepare(KitEditPanel screen)
    {
        SampleSession.Open(screen.Object.Scene);
        JerseyRenderer.Build(screen.Object.Scene);
    }

    protected override void Play(GalleryScript script)
    {
        script.Click("Shirt", static () => Find("jersey-shirt"));
        script.Until("The designs are there", static () => Screen.IsZoomedIn);
        // Needs a selected row that isn't the first: with row 3 selected it clicks row 2, while a
        // negative index throws.
        script.Click("Another design", static () => Rows[Rows.FindIndex(static row => row.selected) - 1].Object);
        script.Drag("Turn the wheel", static () => GalleryScript.MiddleOf(Editor.colorPicker1.Object), static () => GalleryScript.MiddleOf(Editor.colorPicker1.Object) + new Vector2(0, 120));
    }

    private static NuCustomizationController Editor => Screen.Object.GetComponentInChildren<NuCustomizationController>()!;

    /// <summary>
    /// A new list on each read, which offers FindIndex.
    /// </summary>
    private static List<CustItemController> Rows => [.. Editor.custList.ItemControllers.Cast<CustItemController>()];

    private static SceneObject Find(string name) => Screen.Object.GetComponentsInChildren<Button>().First(button => button.Object.Name == name).Object;
}
