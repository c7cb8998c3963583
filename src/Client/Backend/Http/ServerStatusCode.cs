namespace Zendria.Client.Backend.Http;

public enum ServerStatusCode
{
    Success = 0,
    Fail = 1,

    /// <summary>Something is pending, as the search for an opponent.</summary>
    Wait = 2,

    Unknown = 3,
}
