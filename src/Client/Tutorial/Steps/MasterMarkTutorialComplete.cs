namespace Zendria.Client.Tutorial.Steps;

/// <summary>Has the backend count the first match, and pay for it.</summary>
public sealed class MasterMarkTutorialComplete : TutorialRunner.TutorialStep
{
    public override bool Start(TutorialRunner runner)
    {
        if (StaticData.masterClient is { MyGlobalScore.MatchesPlayed: 0 } session) session.MarkTutorialComplete();
        return done = true;
    }
}
