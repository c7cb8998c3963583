namespace Zendria.Client.Ui;

public sealed partial class NotificationManager
{
    /// <summary>A reminder that the device will show when the app isn't there to do it.</summary>
    /// <param name="id">There is one of each at most.</param>
    /// <param name="delay">From now on.</param>
    /// <param name="title">The upper line.</param>
    /// <param name="body">The lower line.</param>
    /// <param name="priority">1 is the highest, and never moved; 3 the lowest.</param>
    public sealed class Notification(int id, TimeSpan delay, string title, string body, int priority)
    {
        private readonly DateTime _made = CoreClock.UtcNow;

        public int id { get; } = id;

        public TimeSpan delay { get; internal set; } = delay;

        public string title { get; } = title;

        public string body { get; } = body;

        public int priority { get; } = priority;

        /// <summary>What is left of the delay.</summary>
        internal TimeSpan TimeLeft => _made + delay - CoreClock.UtcNow;
    }
}
