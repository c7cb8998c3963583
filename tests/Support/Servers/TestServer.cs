using System.Diagnostics;
using System.Net;
using System.Net.Http.Headers;
using System.Net.Sockets;
using Zendria.Client.Backend;

namespace Zendria.Support.Servers;

/// <summary>The real program as an open server, on a port of this machine and with a world of its own.</summary>
public sealed class TestServer : IDisposable
{
    private readonly TempFolder _folder = new();

    public TestServer()
    {
        Program = Process.Start(new ProcessStartInfo(
            LocalBackendProcess.Usual.Program, ["--urls", "http://127.0.0.1:0", "--data", _folder.Path]) { RedirectStandardOutput = true })!;
        while (Address.Length == 0)
        {
            var line = Program.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The server doesn't start.");
            if (line.StartsWith(' ')) Address = line.Trim();
        }
        // Or it would wait until somebody reads on.
        _ = Program.StandardOutput.BaseStream.CopyToAsync(Stream.Null);
    }

    /// <summary>As friends are told it.</summary>
    public string Address { get; } = "";

    public Process Program { get; }

    /// <param name="address">Of the computer that asks: all that begin with 127 are this one.</param>
    public Caller Call(string address = "127.0.0.1") => new(new($"http://{Address}/api/v1/"), IPAddress.Parse(address));

    public void Dispose()
    {
        Program.Kill();
        Program.WaitForExit();
        Program.Dispose();
        _folder.Dispose();
    }

    /// <summary>A computer in the server's network.</summary>
    public sealed class Caller(Uri api, IPAddress address) : TestDoor, IDisposable
    {
        private readonly HttpClient _http = new(new SocketsHttpHandler
        {
            UseProxy = false,
            ConnectCallback = async (context, cancellation) =>
            {
                var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
                socket.Bind(new IPEndPoint(address, 0));
                await socket.ConnectAsync(context.DnsEndPoint, cancellation);
                return new NetworkStream(socket, ownsSocket: true);
            },
        });

        /// <summary>How long each answer has taken, in milliseconds.</summary>
        public Action<double>? Answered { get; set; }

        public void Dispose() => _http.Dispose();

        protected override HttpAnswer Ask(string method, string path, string token, params IEnumerable<(string Name, string Value)> form)
        {
            var sign = path.Contains('?') ? '&' : '?';
            using var request = new HttpRequestMessage(new(method), new Uri(api, $"{path}{sign}client-v={RecordJson.ProtocolVersion}"));
            if (method == "POST") request.Content = new FormUrlEncodedContent(form.Select(static field => KeyValuePair.Create(field.Name, field.Value)));
            if (token.Length > 0) request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", token);
            var start = Stopwatch.GetTimestamp();
            using var reply = _http.Send(request);
            using var body = new StreamReader(reply.Content.ReadAsStream());
            var answer = new HttpAnswer((int)reply.StatusCode, body.ReadToEnd());
            Answered?.Invoke(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            return answer;
        }
    }
}
