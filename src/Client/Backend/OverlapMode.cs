namespace Zendria.Client.Backend;

/// <summary>What becomes of a request while another of its type waits for an answer.</summary>
public enum OverlapMode
{
    Allow = 0,

    /// <summary>It is sent after the other's answer.</summary>
    Sequential = 1,

    /// <summary>It is dropped: neither sent nor answered.</summary>
    Discard = 2,

    /// <summary>Whoever submits it gets a <see cref="Failures.RequestOverlapException"/>.</summary>
    ThrowException = 3,
}
