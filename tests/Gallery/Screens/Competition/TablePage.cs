namespace Zendria.Gallery.Screens.Competition;

/// <summary>From the user's group to the best of the world and back.</summary>
internal sealed class TablePage : CompetitionPage
{
    public override string Name => "Screens/Table";

    protected override void Open() => UIManager.PushPanel("new-scores");

    protected override void Play(GalleryScript script)
    {
        script.Until("the group is shown", static () => UIManager.IsAt("new-scores"));
        script.Do("the world", Client.FrontEnd.Standings.NuScoresPanel.OnGlobal);
        script.Until("the best are shown", static () => UIManager.IsAt("global-scores"));
    }
}
