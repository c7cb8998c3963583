/*
 * Logs one event with the tutorial's name, the runner's current step and the seconds since its
 * start, so its place in the script decides what is reported.
 */
namespace Zendria.Client.Tutorial.Steps;

/// <summary>Reports that a tutorial was played to its end, or given up.</summary>
public sealed class MarkAnalyticsStep(string tutorialName, bool complete) : TutorialRunner.TutorialStep
{
    public override bool Start(TutorialRunner runner)
    {
        // Without a session nothing is logged, but the step still finishes.
        if (StaticData.masterClient is { } session)
        {
            Qovlytics.Log(complete ? QAEv.TutorialCompleted : QAEv.TutorialSkipped, SignedReport.By(
                session, ("tutorial.name", tutorialName), ("tutorial.step", runner.StepID), ("tutorial.secondsElapsed", runner.App.Clock.RealTime - runner.StartTime)));
        }
        return done = true;
    }
}
