namespace Zendria.Client.Tutorial;

public sealed partial class TutorialRunner
{
    /// <summary>One thing that is explained, shown or waited for. Made anew for every run.</summary>
    public abstract class TutorialStep
    {
        /// <summary>The step's work is over: the next one follows in the same frame.</summary>
        public virtual bool IsDone => done;

        /// <summary>The user may press what he likes meanwhile.</summary>
        public virtual bool FreesScreen => false;

        /// <summary>What the user should see while he reads, besides the target, in pixels.</summary>
        public Func<IEnumerable<Rect>>? Spare { get; init; }

        /// <summary>What the arrow shouldn't cross, besides what the script names.</summary>
        public Func<IEnumerable<Rect>>? Bystanders { get; init; }

        /// <summary>But this, in a wide window: it lies right before the target.</summary>
        public Func<Rect>? Crossable { get; init; }

        /// <summary>In a broad window the message is low enough to stand below what fills the screen's height.</summary>
        public bool IsFlat { get; init; }

        /// <summary>In a broad window the message is narrow enough to stand beside what fills the screen's width.</summary>
        public bool IsSlim { get; init; }

        /// <summary>For a target to which an arrow would cross others, or what the message speaks of: there a wide window has only a ring.</summary>
        public bool RingsInWideWindow { get; init; }

        /// <summary>The same for a tall window.</summary>
        public bool RingsInTallWindow { get; init; }

        /// <summary>A word in passing, without a button: it goes by itself as soon as it was read.</summary>
        public bool IsPassing { get; set; }

        protected bool done { get; set; }

        /// <returns>True; nothing depends on it.</returns>
        public abstract bool Start(TutorialRunner runner);

        public virtual void Update(TutorialRunner runner) { }

        /// <summary>The message has gone, or the user wants to be rid of it.</summary>
        public virtual void MessageHidden(TutorialRunner runner) { }

        /// <summary>The user pressed what he was asked to press.</summary>
        public virtual void ClickThrough(TutorialRunner runner) { }

        /// <summary>The user pressed something else and needs a hint.</summary>
        public virtual void Pulse(TutorialRunner runner) { }

        protected bool OnlyRings(TutorialRunner runner) => runner.App.Graphics.IsWide ? RingsInWideWindow : RingsInTallWindow;
    }
}
