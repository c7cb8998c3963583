namespace Zendria.Client.Customization;

/// <summary>Builds crest views. The emblem's place on its shape is the same in all of them.</summary>
public static class CrestLayout
{
    // The emblem stands a little above the middle: shields end in a point.
    private const float Side = 0.19f, Above = 0.155f, Below = 0.225f;

    /// <summary>A crest on the interface. Give it a square place.</summary>
    public static CrestDisplay AddCrest(this SceneObject parent, string name, bool hiRes = false)
    {
        var view = parent.AddGroup(name);
        AddLayers(view);
        view.AddGroup("Free");
        AddPicture(view, "No logo", "no-logo");
        return view.AddComponent<CrestDisplay>(crest => crest.hiRes = hiRes);
    }

    /// <summary>A crest in a frame, for rows of lists.</summary>
    public static CrestDisplayImage AddFramedCrest(this SceneObject parent, string name, bool hiRes = false)
    {
        var view = parent.AddGroup(name);
        view.AddImage("Back", null).Material = LayerPicture.NewCrestMaterial();
        PlaceEmblem(view.AddImage("Front", null)).Material = LayerPicture.NewCrestMaterial();
        AddPicture(view, "Frame", "frame");
        AddPicture(view, "No logo", "no-logo");
        return view.AddComponent<CrestDisplayImage>(crest => crest.hiRes = hiRes);
    }

    internal static (RawImage Back, RawImage Front) AddLayers(SceneObject parent) =>
        (AddLayer(parent, "Back"), PlaceEmblem(AddLayer(parent, "Front")));

    private static RawImage AddLayer(SceneObject parent, string name) => parent.AddGroup(name).AddComponent<RawImage>(image =>
        (image.Material, image.CatchesPointer) = (LayerPicture.NewCrestMaterial(), false));

    private static void AddPicture(SceneObject parent, string name, string file) =>
        parent.AddImage(name, DataWrangler.GetSprite("Pictures/crests/" + file));

    private static T PlaceEmblem<T>(T image) where T : Component
    {
        var rect = image.Object.Rect;
        rect.Stretch();
        (rect.AnchorMin, rect.AnchorMax) = (new(Side, Below), new(1 - Side, 1 - Above));
        return image;
    }
}
