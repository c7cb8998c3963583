using Zendria.Client.Backend.Failures;
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend;

/// <summary>A session's requests on their way: which may go at once, which wait for others, when each type went last.</summary>
public sealed class VorizaRequestManager(MasterClient client)
{
    private readonly List<VorizaRequest> _activeRequests = [];
    private readonly List<VorizaRequest> _overlapQueue = [];
    private readonly List<VorizaRequest> _deferredQueue = [];
    private readonly List<ServerRequest> _refused = [];
    private readonly Dictionary<RequestTypes, long> _timestamps = [];

    /// <summary>Names of what got no answer. The backend is told until it has heard: a line may still bring it when the user does it again.</summary>
    private readonly List<string> _givenUp = [];

    /// <summary>Replies are being taken in. What they submit waits for the next <see cref="Update"/>.</summary>
    public bool CurrentlyProcessing { get; set; }

    public bool HasAnyMatchRelatedPending => Pending.Any(static request => request.MatchRelated);

    /// <summary>Until the answer, nobody here knows the squad that the backend has.</summary>
    public bool IsSquadChanging => Pending.Any(static request => request.ChangesPossessions);

    private IEnumerable<VorizaRequest> Pending => _activeRequests.Concat(_overlapQueue);

    public ServerRequest Process(VorizaRequest req)
    {
        var sent = req.SvRequest ??= Prepare(req);
        if (CurrentlyProcessing) _deferredQueue.Add(req);
        else if (req.Overlapping == OverlapMode.Allow || _activeRequests.All(active => active.RequestType != req.RequestType)) Send(req, sent);
        else if (req.Overlapping == OverlapMode.Sequential) _overlapQueue.Add(req);
        else if (req.Overlapping == OverlapMode.ThrowException) throw new RequestOverlapException(req);
        return sent;
    }

    public void Update()
    {
        if (_deferredQueue.Count > 0)
        {
            VorizaRequest[] deferred = [.. _deferredQueue];
            _deferredQueue.Clear();
            client.Log($"Processing {deferred.Length} deferred request(s)...");
            foreach (var request in deferred) ProcessGuarded(request);
        }
        if (_refused.Count > 0 && !IsRequestPending(RequestTypes.RefreshToken)) RepeatRefused();
        CheckActiveRequests();
    }

    /// <summary>Infinite when no request of the type was ever sent.</summary>
    public double GetSecondsSinceLast(RequestTypes rtype) =>
        _timestamps.TryGetValue(rtype, out var last) ? CoreClock.Provider.GetElapsedTime(last).TotalSeconds : double.PositiveInfinity;

    public bool IsRequestPending(RequestTypes rtype) => Pending.Any(request => request.RequestType == rtype);

    /// <summary>Also while it waits for the next <see cref="Update"/>.</summary>
    public bool IsAnswerExpected(RequestTypes rtype) => IsRequestPending(rtype) || _deferredQueue.Exists(request => request.RequestType == rtype);

    private ServerRequest Prepare(VorizaRequest request)
    {
        var (timeout, retries) = (request.Timeout, request.Retries);
        // A single attempt has the time of all.
        if (request.IsOnce && !client.KeepsAnswers) (timeout, retries) = (timeout * (retries + 1), 0);
        return new(
            client.ApiURL + AddressOf(request), request.RequestData, request.Method == HttpMethod.POST, null, client.AccessToken, request.RequestType,
            timeout, retries, request, ResponseHandler) { Setback = client.NoteLine, IsPatient = request.IsPatient };
    }

    private string AddressOf(VorizaRequest request)
    {
        List<string> notes = [];
        if (request.IsOnce) notes.Add($"once={request.Name}");
        if (_givenUp.Count > 0 && !request.URL.StartsWith("auth/", StringComparison.Ordinal)) notes.Add($"without={string.Join(',', _givenUp)}");
        return notes.Count == 0 ? request.URL : $"{request.URL}{(request.URL.Contains('?') ? '&' : '?')}{string.Join('&', notes)}";
    }

    private void Send(VorizaRequest request, ServerRequest sent)
    {
        _timestamps[request.RequestType] = CoreClock.Provider.GetTimestamp();
        _activeRequests.Add(request);
        NetWrapper.HttpRequest(sent);
    }

    // One that may not overlap must not take the others with it.
    private void ProcessGuarded(VorizaRequest request)
    {
        try
        {
            Process(request);
        }
        catch (RequestOverlapException failure)
        {
            client.LogError(failure.Message);
        }
    }

    /// <summary>Finishes what has a reply but was never told so.</summary>
    private void CheckActiveRequests()
    {
        if (!_activeRequests.Exists(static request => request.SvRequest?.response != null)) return;
        foreach (var request in _activeRequests.ToArray())
            if (request.SvRequest is { response: { } response } sent) ResponseHandler(sent, response);
    }

    private void ResponseHandler(ServerRequest sent, ServerResponse response)
    {
        if (sent.userData is not VorizaRequest request) return;
        if (response.NeedsToken && client.IsConnected && request.RequestType != RequestTypes.RefreshToken && sent.TakeSecondChance())
        {
            _refused.Add(sent);
            if (sent.accessToken == client.AccessToken) client.RefreshToken();
            return;
        }
        client.NoteTime(response);
        client.NoteLine(response);
        if (response is { IsJudged: true, NeedsToken: false }) _givenUp.RemoveAll(sent.path.Contains);
        else if (request.IsOnce && !response.wasNeverSent) _givenUp.Add(request.Name);
        if (request.Important) LogReply(request, sent, response);
        var wasActive = _activeRequests.Remove(request);
        try
        {
            request.PutResponse(client, response);
        }
        finally
        {
            if (wasActive) SendNext(request.RequestType);
        }
    }

    /// <summary>The clock has jumped, or the computer has slept: their token had expired before anybody could renew it.</summary>
    private void RepeatRefused()
    {
        // Some may have waited too long.
        foreach (var sent in _refused)
            if (sent.response is null) NetWrapper.Repeat(sent, client.AccessToken);
        _refused.Clear();
    }

    private void SendNext(RequestTypes type)
    {
        if (_overlapQueue.Find(request => request.RequestType == type) is not { SvRequest: { } waiting } next) return;
        _overlapQueue.Remove(next);
        Send(next, waiting);
    }

    private void LogReply(VorizaRequest request, ServerRequest sent, ServerResponse response)
    {
        client.Log(FormattableString.Invariant($"REQ {request.RequestType} response = {response.statusCode} ({sent.SinceDispatch.TotalSeconds:0.00} s)"));
        // The body of a log-in holds tokens.
        var body = request.URL.StartsWith("auth/", StringComparison.Ordinal) ? "" : response.RawText;
        if (response is { realResponse: true, statusCode: ServerStatusCode.Fail or ServerStatusCode.Unknown })
            EngineLog.Error($"REQ {request.RequestType} error, response = '{body}'");
    }
}
