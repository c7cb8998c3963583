using System.Text;
using Newtonsoft.Json;
using Zendria.Client.Backend.Requests.Session;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Records;

namespace Zendria.Client.Backend;

public sealed partial class MasterClient
{
    /// <summary>They are saved for every server that the user has been on.</summary>
    internal const int LongestToken = 4096;

    private static readonly TimeSpan s_beforeExpiry = TimeSpan.FromMinutes(1);

    private readonly Dictionary<string, string> _savedLoginInfo = [];
    private string _refreshToken = "";
    private DateTime _tokenRefreshTime = DateTime.MaxValue;
    private bool _tokenEnqued;

    /// <summary>What the next start needs to log in again. Holds secrets.</summary>
    public IReadOnlyDictionary<string, string> StoredLoginInfo => _savedLoginInfo;

    /// <summary>The device's address for push messages. A new one is sent to the backend.</summary>
    public string CloudToken
    {
        get;
        set
        {
            if (value.Length == 0 || value == field) return;
            field = value;
            Log("Push token is set.");
            if (IsConnected) Submit(new NotificationTokenPush(value));
            else _tokenEnqued = true;
        }
    } = "";

    /// <summary>Messages are pushed: polls for them would bring nothing.</summary>
    public bool PushNotificationsActive { get; internal set; }

    internal string AccessToken { get; private set; } = "";

    private bool TokenIsDue => CoreClock.UtcNow > _tokenRefreshTime - s_beforeExpiry;

    public static bool CanUseLoginTokens(IReadOnlyDictionary<string, string> savedData)
    {
        if (!Has("access_token") || !Has("refresh_token") || !Has("server_data")) return false;
        try
        {
            return VorizaServerInfo.FromSingleJSON(savedData["server_data"]) != null;
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            return false;
        }

        bool Has(string key) => !string.IsNullOrEmpty(savedData.GetValueOrDefault(key));
    }

    public void SaveTokens() => SaveTokens(AccessToken, _refreshToken);

    /// <summary>For the next start, which may be another user's.</summary>
    internal void SaveTokens(string accessToken, string refreshToken)
    {
        if (accessToken.Length > 0) _savedLoginInfo["access_token"] = accessToken;
        if (refreshToken.Length > 0) _savedLoginInfo["refresh_token"] = refreshToken;
        if (ServerInfo != null) _savedLoginInfo["server_data"] = ServerInfo.SerializeToSingleJSON().ToString(Formatting.None);
        InvokeEvent(this, new(ClientEventType.SaveLoginInfo, data: _savedLoginInfo));
    }

    /// <summary>A token that can't be read leaves the present one in place, and is a failure.</summary>
    internal void TakeAccessToken(string token) => (_tokenRefreshTime, AccessToken) = (DecodeAuthToken(token), token);

    /// <summary>When a JSON Web Token expires.</summary>
    internal static DateTime DecodeAuthToken(string token)
    {
        var payload = token.Split('.')[1].Replace("%3D", "=", StringComparison.OrdinalIgnoreCase).Replace('-', '+').Replace('_', '/');
        var claims = ByteBuffer.FromBase64(payload)?.DecodeAsString(Encoding.UTF8) ?? throw new JsonException("The token has no content.");
        return DateTime.UnixEpoch.AddSeconds(JsonText.ParseObject(claims).LongValue("exp"));
    }

    private static DateTime? TryReadExpiry(string token)
    {
        try
        {
            return DecodeAuthToken(token);
        }
        catch (Exception failure) when (failure is JsonException or FormatException or ArgumentException or IndexOutOfRangeException or InvalidCastException)
        {
            return null;
        }
    }

    internal void RefreshToken()
    {
        Log("It's time to refresh access token!");
        Submit(new RefreshToken(AccessToken, _refreshToken));
    }

    private void KeepToken()
    {
        if (TokenIsDue && !Requests.IsRequestPending(RequestTypes.RefreshToken) && Requests.GetSecondsSinceLast(RequestTypes.RefreshToken) > 10) RefreshToken();
    }
}
