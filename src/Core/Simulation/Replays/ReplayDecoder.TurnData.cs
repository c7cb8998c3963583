namespace Zendria.Core.Simulation.Replays;

public sealed partial class ReplayDecoder
{
    /// <summary>One recorded turn. The buffers are shared: whoever reads them rewinds them first.</summary>
    public sealed class TurnData
    {
        public int TurnID { get; set; }

        /// <summary>Seconds that were left to plan.</summary>
        public int StateTimeRemaining { get; set; }

        public int MatchTimeRemaining { get; set; }

        public string HomeTurnSubmission { get; set; } = "";

        public string AwayTurnSubmission { get; set; } = "";

        public PlayerAction[] HomeActions { get; set; } = [];

        public PlayerAction[] AwayActions { get; set; } = [];

        /// <summary>What the processor made of the turn.</summary>
        public ByteBuffer RawResult { get; set; } = new();

        /// <summary>The dynamic state after the turn.</summary>
        public ByteBuffer RawProcessedState { get; set; } = new();
    }
}
