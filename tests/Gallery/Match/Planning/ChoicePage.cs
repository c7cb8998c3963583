namespace Zendria.Gallery.Match.Planning;

/// <summary>A turn has begun, and nobody is selected yet.</summary>
internal sealed class ChoicePage : PlanningPage
{
    public override string Name => "Match/Whom to choose";

    private protected override void Plan(GalleryScript script) =>
        script.Do("nobody is selected or pointed at", static () =>
        {
            Match.SelectPlayer(null);
            Match.App.Input.Move(Vector2.Zero);
        });
}
