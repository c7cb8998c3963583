/*
 * Opens the "scores" screen in the competition hub and waits until it stands still.
 */
namespace Zendria.Gallery.Screens.Competition;

internal sealed class ScoresPage : CompetitionPage
{
    public override string Name => "Screens/Scores";

    protected override void Open() => UIManager.PushPanel("scores");

    protected override void Play(GalleryScript script) => script.Until("the best are shown", static () => UIManager.IsAt("scores"));
}
