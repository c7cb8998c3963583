namespace Zendria.LocalBackend;

public enum ReplyStatus
{
    Success = 0,
    Failure = 1,

    /// <summary>Not yet, or not now.</summary>
    Wait = 2,
}
