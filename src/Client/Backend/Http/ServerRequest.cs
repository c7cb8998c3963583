namespace Zendria.Client.Backend.Http;

/// <summary>One call on its way: it may take several attempts, and ends with a <see cref="response"/>.</summary>
public sealed class ServerRequest(
    string path,
    IReadOnlyDictionary<string, string>? data,
    bool post,
    Queue<ServerRequest>? asyncQueue,
    string accessToken,
    RequestTypes reqType,
    double timeout = ServerRequest.UsualTimeout,
    int retries = 0,
    object? userData = null,
    NetWrapper.ResponseHandler? responseHandler = null)
{
    public const double UsualTimeout = 10;

    // What a call that was held back waits for.
    private static readonly Task<ServerResponse> s_never = new TaskCompletionSource<ServerResponse>().Task;

    private static int s_globID = -1;

    private readonly bool _isRepeated = retries > 0 && timeout > 0;

    private Action? _abort;
    private long? _breakTime;
    private bool _hadSecondChance;
    private bool _mayHaveArrived;
    private volatile ServerResponse? _response;

    public int id { get; } = Interlocked.Increment(ref s_globID);

    /// <summary>Only for the log.</summary>
    public RequestTypes type { get; } = reqType;

    public string path { get; } = path;

    public bool post { get; } = post;

    public IReadOnlyDictionary<string, string>? data { get; } = data;

    /// <summary>Takes the finished request.</summary>
    public Queue<ServerRequest>? targetQueue { get; } = asyncQueue;

    public string accessToken { get; private set; } = accessToken;

    /// <summary>Seconds of one attempt; none at zero.</summary>
    public double timeout { get; } = timeout;

    /// <summary>Attempts left after one that got no answer in time. With any, a connection that breaks is made anew meanwhile.</summary>
    public int retries { get; private set; } = retries;

    /// <summary>Hears of each failure that isn't the end.</summary>
    public Action<ServerResponse>? Setback { get; init; }

    /// <summary>Without a connection it waits for one. Otherwise that is the end, unless an earlier attempt may have arrived.</summary>
    public bool IsPatient { get; init; } = true;

    public object? userData { get; } = userData;

    public NetWrapper.ResponseHandler? responseHandler { get; } = responseHandler;

    /// <summary>Set at the end. Other threads may wait for it.</summary>
    public ServerResponse? response => _response;

    public bool dispatched => internalReq != null || response != null;

    /// <summary>Keeps caches on the way from answering; new each time.</summary>
    public string randomToken { get; private set; } = "";

    /// <summary>The path as a log may show it.</summary>
    public string LogPath => SecretPath.Cut(path);

    /// <summary>By the monotonic clock: a changed wall clock ends no request.</summary>
    public TimeSpan SinceDispatch => CoreClock.Provider.GetElapsedTime(DispatchTime);

    internal Task<ServerResponse>? internalReq { get; private set; }

    /// <summary>Why this attempt's last connection broke.</summary>
    internal string BreakText { get; private set; } = "";

    internal bool IsReconnectDue => _breakTime is { } time && CoreClock.Provider.GetElapsedTime(time).TotalSeconds > 1;

    private long DispatchTime { get; set; } = CoreClock.Provider.GetTimestamp();

    /// <summary>Makes a new attempt, which waits for its <see cref="Start"/>.</summary>
    internal void Prepare()
    {
        DispatchTime = CoreClock.Provider.GetTimestamp();
        (internalReq, _breakTime, BreakText) = (s_never, null, "");
    }

    internal void Start(IHttpTransport transport)
    {
        _breakTime = null;
        randomToken = $"{Random.Shared.Next(1000000, 8000000)}{Random.Shared.Next(1000000, 8000000)}";
        var abort = new CancellationTokenSource();
        _abort = abort.Cancel;
        var url = $"{path}{(path.Contains('?') ? '&' : '?')}x={randomToken}";
        internalReq = Receive(transport.Send(new HttpCall(url, post, data, accessToken), abort.Token));
    }

    // The thread that has received a reply also reads it: the main one has better things to do.
    private async Task<ServerResponse> Receive(Task<HttpReply> transfer)
    {
        var reply = await transfer.ConfigureAwait(false);
        return new ServerResponse(reply.Body, userData) { httpStatus = reply.Status };
    }

    /// <summary>Only once, it forgets its answer and waits, no longer than for any other, to be sent with a new token.</summary>
    internal bool TakeSecondChance()
    {
        if (_hadSecondChance) return false;
        (_hadSecondChance, _response) = (true, null);
        Prepare();
        return true;
    }

    internal void Renew(string token)
    {
        Release();
        accessToken = token;
    }

    internal bool TakeRetry()
    {
        if (retries <= 0) return false;
        retries--;
        _mayHaveArrived = true;
        Release();
        return true;
    }

    /// <returns>False when this is the end of the request. Otherwise the rest of the attempt is for another connection.</returns>
    internal bool TakeBreak(ServerResponse failure)
    {
        _mayHaveArrived |= !failure.wasNeverSent;
        if (!_isRepeated || !_mayHaveArrived && !IsPatient) return false;
        (internalReq, _breakTime, BreakText) = (s_never, CoreClock.Provider.GetTimestamp(), failure.firstError);
        Setback?.Invoke(failure);
        return true;
    }

    /// <summary>Gives the attempt up if it is still running.</summary>
    internal void Release()
    {
        _abort?.Invoke();
        (_abort, internalReq) = (null, null);
    }

    internal void Finish(ServerResponse reply)
    {
        (reply.RequestID, reply.userData) = (id, userData);
        _response = reply;
        Release();
        try
        {
            responseHandler?.Invoke(this, reply);
        }
        finally
        {
            targetQueue?.Enqueue(this);
        }
    }
}
