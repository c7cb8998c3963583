namespace Zendria.Gallery.Match.Planning;

/// <summary>Somebody ends a turn in which nobody has an order.</summary>
internal sealed class QuestionPage : PlanningPage
{
    public override string Name => "Match/Whether to end the turn";

    private protected override void Plan(GalleryScript script) => script.Do("the turn is ended", static () => Match.turnPanel.Press());
}
