namespace Zendria.Client.Tutorial.Steps;

/// <summary>Says whether the user is still a newcomer.</summary>
public sealed class MarkIntroModeStep(bool mode) : TutorialRunner.TutorialStep
{
    public override bool Start(TutorialRunner runner)
    {
        StaticData.introMode = mode;
        return done = true;
    }
}
