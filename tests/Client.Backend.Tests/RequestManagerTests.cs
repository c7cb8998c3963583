/*
 * Checks how the session's request manager queues, drops, repeats and ends requests. Submit hands
 * it a TestRequest, which notes its end in _ends as address, success and message, and Sent lists
 * what reached the scripted server. The fixture steps the host or lets time pass, since requests
 * move on only then. Comparing the two lists tells a request that waits from one that vanished or
 * failed.
 */
using Zendria.Client.Backend;
using Zendria.Client.Backend.Failures;
using Zendria.Client.Backend.Http;
using Zendria.Core.Records;

namespace Zendria.Client.Backend.Tests;

public sealed class RequestManagerTests : IDisposable
{
    private readonly BackendFixture _fixture = new();
    private readonly MasterClient _session = new(new VorizaServerInfo { url = "http://test/" });
    private readonly List<string> _ends = [];

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void Requests_of_a_type_wait_vanish_or_fail_while_one_is_open()
    {
        var answer = new TaskCompletionSource<HttpReply>();
        // Only "first" stays open, until the test sets its result, so the others meet a request
        // under way.
        _fixture.Server.Answer = call => call.Url.Contains("first") ? answer.Task : ScriptedServer.Reply();
        Submit("first", OverlapMode.Sequential);
        Submit("second", OverlapMode.Sequential);
        Submit("dropped", OverlapMode.Discard);
        Submit("both", OverlapMode.Allow);
        Assert.Throws<RequestOverlapException>(() => Submit("refused", OverlapMode.ThrowException));
        // Sequential waits, Discard vanishes without an end, and Allow goes out beside the open
        // one. ThrowException fails at the caller.
        Assert.Equal(["first", "both"], Sent);

        answer.SetResult(new HttpReply(200, """{"status":0}"""));
        _fixture.Await(() => _ends.Count == 3);
        Assert.Equal(["first", "both", "second"], Sent);
        Assert.Equal(["both:True:", "first:True:", "second:True:"], _ends.Order());
    }

    [Fact]
    public void A_failing_handler_is_no_success_and_lets_the_next_request_go()
    {
        Submit("first", OverlapMode.Sequential, () => throw new InvalidOperationException("Broken"));
        Submit("second", OverlapMode.Sequential);
        _fixture.Host.Step(3);
        // The handler's exception becomes the failure's message, and the queue behind it still
        // moves.
        Assert.Equal(["first:False:Broken", "second:True:"], _ends);
    }

    [Fact]
    public void What_a_reply_submits_waits_for_the_next_update()
    {
        Submit("first", OverlapMode.Sequential, () => Submit("second", OverlapMode.Sequential));
        // While this is set, what the reply submits is put off. Clearing it sends nothing yet,
        // only Update does.
        _session.Requests.CurrentlyProcessing = true;
        _fixture.Host.Step(3);
        _session.Requests.CurrentlyProcessing = false;
        Assert.Equal(["first"], Sent);
        _session.Requests.Update();
        Assert.Equal(["first", "second"], Sent);
        Assert.Contains("[LMC] Processing 1 deferred request(s)...", _fixture.Lines);
    }

    [Fact]
    public void What_never_left_is_told_at_once_and_what_may_have_arrived_is_sent_again()
    {
        // A refused connection means the server got nothing, so the request ends without a repeat.
        var unsent = Task.FromException<HttpReply>(new HttpRequestException(HttpRequestError.ConnectionError, "refused"));
        _fixture.Server.Answer = _ => unsent;
        Submit("first", OverlapMode.Allow);
        _fixture.Step(3);
        Assert.Single(_ends);

        // Call 2 is the first attempt of "second" and meets silence, so it may have arrived. From
        // then on even refused connections don't end it, and the reply after 29 seconds still
        // counts.
        _fixture.Server.Answer = _ => _fixture.Server.Calls.Count == 2 ? ScriptedServer.Silence : unsent;
        Submit("second", OverlapMode.Allow);
        _fixture.Wait(29);
        Assert.Single(_ends);
        _fixture.Server.Answer = _ => ScriptedServer.Reply();
        _fixture.Wait(1);
        Assert.Equal("second:True:", _ends[1]);
    }

    [Fact]
    public void A_server_of_an_earlier_version_gets_once_what_must_not_be_done_twice()
    {
        _fixture.Server.Answer = _ => ScriptedServer.Silence;
        Submit("once", OverlapMode.Allow);
        Submit("often", OverlapMode.Allow);
        _fixture.Wait(29);
        // In the same 29 seconds one request goes out three times and the other once, yet both
        // stay open as long.
        Assert.Equal((0, 3), (_ends.Count, Sent.Count(static url => url == "often")));
        Assert.Single(Sent, "once");
        _fixture.Wait(2);
        Assert.Equal(2, _ends.Count);
    }

    [Fact]
    public void The_second_connection_that_breaks_is_worth_a_word()
    {
        _fixture.Server.Answer = call => call.Url.Contains("good") ? ScriptedServer.Reply() : ScriptedServer.NoConnection;
        // It takes two breaks in a row to be cut off, and one good reply starts the count afresh.
        Assert.Equal([false, true, true, false, false], new[] { "bad", "bad", "bad", "good", "bad" }.Select(url =>
        {
            Submit(url, OverlapMode.Allow);
            _fixture.Host.Step(3);
            return _session.IsCutOff;
        }));
    }

    private IEnumerable<string> Sent => _fixture.Server.Calls.Select(static call => call.Url.Split('/', '?')[^2]);

    private void Submit(string url, OverlapMode overlap, Action? onReply = null) =>
        _session.Requests.Process(new TestRequest(url, overlap, _ends, onReply));
}
