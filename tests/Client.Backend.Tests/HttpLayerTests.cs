/*
 * Drives NetWrapper.HttpRequest against a scripted server and checks how bodies, silence, broken
 * connections and switches end as a response. Submit starts a request and steps the host once, and
 * Wait then moves time on so that timeouts and repeats come due. The server's Answer decides what
 * each call gets, so a test sets it before it submits, and the recorded Calls show what was really
 * sent. The fixture holds this shared state and is disposed after each test.
 */
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;

namespace Zendria.Client.Backend.Tests;

public sealed class HttpLayerTests : IDisposable
{
    private readonly BackendFixture _fixture = new();

    /// <summary>
    /// The columns are HTTP code, body, expected first error, status and validity. Valid is not the
    /// same as successful: status 1 under code 200 is a valid Fail, while an error under status 0
    /// keeps Success but is invalid. Code 500 turns status 0 into Fail, yet with a readable error
    /// it counts as valid.
    /// </summary>
    public static TheoryData<int, string, string, ServerStatusCode, bool> Outcomes => new()
    {
        { 200, """{"status":0}""", "", ServerStatusCode.Success, true },
        { 200, """{"status":"2"}""", "", ServerStatusCode.Wait, true },
        { 200, """{"status":5}""", "", (ServerStatusCode)5, true },
        { 200, """{"status":1}""", "Unknown network error [9001]", ServerStatusCode.Fail, true },
        { 200, "<html>", "Unknown network error [9001]", ServerStatusCode.Unknown, false },
        { 200, """{"status":0,"errors":["Full"]}""", "Full", ServerStatusCode.Success, false },
        { 200, """{"status":0,"errors":{"a":{"b":"Deep"}}}""", "Deep", ServerStatusCode.Success, false },
        { 500, "", "Server error [9500]", ServerStatusCode.Fail, false },
        { 500, """{"status":0,"errors":{"error":"Closed"}}""", "Closed", ServerStatusCode.Fail, true },
    };

    public void Dispose() => _fixture.Dispose();

    [Theory]
    [MemberData(nameof(Outcomes))]
    public void Every_body_becomes_an_outcome_with_a_text(int http, string body, string error, ServerStatusCode status, bool valid)
    {
        _fixture.Server.Answer = _ => ScriptedServer.Text(body, http);
        var response = Submit("game/score").response;
        Assert.Equal((error, status, valid), (response?.firstError, response?.statusCode, response?.Valid));
    }

    [Fact]
    public void Each_attempt_has_its_own_number_and_the_last_one_ends_the_request()
    {
        _fixture.Server.Answer = _ => ScriptedServer.Silence;
        var request = Submit("game/score?all=1", timeout: 2.5, retries: 2);
        _fixture.Wait(7.3);
        // Three attempts of 2.5 seconds make 7.5, so the request is still open at 7.3 and over at
        // 7.7.
        Assert.Null(request.response);
        _fixture.Wait(0.4);
        Assert.Equal("Network timeout [9002]", request.response?.firstError);
        Assert.Equal(3, _fixture.Server.Calls.Select(static call => call.Url).Distinct().Count());
        Assert.All(_fixture.Server.Calls, static call => Assert.Matches(@"\?all=1&x=\d{14}$", call.Url));
    }

    [Fact]
    public void What_may_be_repeated_survives_breaks_for_as_long_as_it_would_silence()
    {
        _fixture.Server.Answer = _ => ScriptedServer.NoConnection;
        var request = Submit("game/score", timeout: 5, retries: 1);
        _fixture.Wait(4);
        // A break comes at once, so attempts are spaced out instead of using up the single retry.
        Assert.InRange(_fixture.Server.Calls.Count, 4, 5);
        _fixture.Server.Answer = _ => ScriptedServer.Reply();
        _fixture.Wait(1.1);
        Assert.True(request.response?.Successful);

        _fixture.Server.Answer = _ => ScriptedServer.NoConnection;
        request = Submit("game/score", timeout: 5, retries: 1);
        // Two attempts of 5 seconds give 10 in which breaks are borne: open at 9.8, ended at 10.2
        // and marked as timed out.
        _fixture.Wait(9.8);
        Assert.Null(request.response);
        _fixture.Wait(0.4);
        Assert.Equal(("Network connectivity error [9001]", true), (request.response?.firstError, request.response?.timedOut));
    }

    [Fact]
    public void A_broken_line_and_the_developers_switches_end_a_request_too()
    {
        Submit("game/score");
        _fixture.Server.Answer = _ => ScriptedServer.NoConnection;
        Assert.Equal("Network connectivity error [9001]", Submit("user/notifications/update-token/secret").response?.firstError);
        Submit("game/score");
        Assert.DoesNotContain("secret", Assert.Single(_fixture.Lines, static line => line.StartsWith("HTTP error", StringComparison.Ordinal)));

        NetWrapper.MASTER_TX = false;
        var held = Submit("game/score", timeout: 1);
        _fixture.Wait(1.1);
        // The three earlier calls are still the only ones, so the held request ended by its
        // timeout without being sent.
        Assert.Equal((true, 3), (held.response?.timedOut, _fixture.Server.Calls.Count));
    }

    [Fact]
    public void Another_thread_may_wait_for_its_answer()
    {
        ServerRequest? request = null;
        var worker = new Thread(() => request = NetWrapper.HttpRequest("game/score", null, false, null, "", RequestTypes.Generic));
        worker.Start();
        // The worker needs its answer while this thread steps the host. Join waits 10 ms a round,
        // so a stuck worker fails the test after some five seconds instead of hanging it.
        for (var i = 0; i < 500 && !worker.Join(10); i++) _fixture.Host.Step();
        Assert.True(request?.response?.Valid);
    }

    private ServerRequest Submit(string path, double timeout = 10, int retries = 0)
    {
        // With a queue the call returns before the answer is there, which lets the tests look at
        // an open request.
        var request = NetWrapper.HttpRequest(path, null, false, new Queue<ServerRequest>(), "", RequestTypes.Generic, timeout, retries);
        _fixture.Host.Step();
        return request;
    }
}
