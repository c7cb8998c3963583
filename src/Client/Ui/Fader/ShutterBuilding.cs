namespace Zendria.Client.Ui;

public static class ShutterBuilding
{
    /// <summary>Lets an element fade in and out.</summary>
    /// <param name="element">With all that is in it.</param>
    /// <param name="speed">One over the seconds that it takes.</param>
    /// <param name="grows">Whether it also pops up and shrinks.</param>
    /// <param name="isShown">How it begins.</param>
    /// <param name="growingPart">Only this pops up and shrinks.</param>
    public static Shutter AddShutter(this SceneObject element, float speed = 6, bool grows = true, bool isShown = false, SceneObject? growingPart = null)
    {
        element.AddComponent<CanvasGroup>();
        return element.AddComponent<Shutter>(shutter =>
        {
            shutter.speed = speed;
            shutter.animateWidth = grows;
            shutter.animateHeight = grows;
            shutter.growingPart = growingPart?.Rect;
            shutter.initialShown = isShown;
        });
    }
}
