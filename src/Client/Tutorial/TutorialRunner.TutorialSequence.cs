namespace Zendria.Client.Tutorial;

public sealed partial class TutorialRunner
{
    public sealed class TutorialSequence
    {
        public List<TutorialStep> steps { get; } = [];

        /// <summary>Played when the user has confirmed that he wants to stop.</summary>
        public List<TutorialStep> cancelSteps { get; } = [];

        /// <summary>Plain messages have a button to close them.</summary>
        public bool allowCancel { get; set; }

        /// <summary>That button asks before it ends the tutorial.</summary>
        public bool confirmCancel { get; set; }

        /// <summary>Once it has spoken, whatever else the user presses does its job and ends the tutorial.</summary>
        public bool GivesWay { get; init; }

        /// <summary>How dark everything is that can't be pressed.</summary>
        public float Darkness { get; init; } = 0.12f;

        /// <summary>In a wide window the messages are low enough to stand beside a screen's heading.</summary>
        public bool IsFlat { get; set; }

        /// <summary>None for lessons and guides.</summary>
        public TutorialTour? Tour { get; init; }

        /// <summary>Something on the screen that also asks whether to stop.</summary>
        public Button? WayOut { get; init; }

        /// <summary>What no message may cover, in pixels.</summary>
        public Func<IEnumerable<Rect>>? Spare { get; set; }

        /// <summary>Who stands around, in pixels: no arrow crosses them and, where there is room for that, no message covers them.</summary>
        public Func<IEnumerable<Rect>>? Bystanders { get; init; }
    }
}
