/*
 * Turns the reply to a log-in into a running session, or into a refusal that listeners hear of.
 * ParseLoginData unpacks the reply, then takes the account, the tokens and the rules, and builds
 * the components last, since these are given the client and the account. An exception that leaves
 * one of these steps ends in LoginFail; otherwise LoginOK follows. LoginResponseError serves
 * replies that were refused.
 */
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zendria.Client.Backend.Failures;
using Zendria.Client.Metagame;
using Zendria.Core.Customization;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Records;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.People;

namespace Zendria.Client.Backend;

public sealed partial class MasterClient
{
    /// <summary>Builds the whole session from the reply to a log-in. Later parts of it read the earlier ones.</summary>
    public void ParseLoginData(JObject data)
    {
        PushNotificationsActive = CloudToken.Length > 0;
        Log(PushNotificationsActive ? "Push notifications are active" : "Push notifications are NOT active");
        try
        {
            // From here on data is the unpacked object, and the later steps read their fields from
            // it.
            data = Unpack(data);
            TakeAccount(data);
            KeepsAnswers = data.BoolValueOr("keeps-answers", false);
            TakeTokens(data["tokens"] as JObject);
            ServerRules = ReadRules(data);
            BuildComponents(data);
        }
        catch (Exception failure)
        {
            // Whatever the earlier steps have set stays. If the rules can't be read, for example,
            // the new tokens are already saved.
            ConnectionState = State.ConnectionRefused;
            // Logs the inner causes too, outermost first; the event carries only the outermost
            // message.
            for (var cause = failure; cause != null; cause = cause.InnerException) LogError($"{cause.Message}\n{cause.StackTrace}");
            // The server has let him in. Without a code he would be asked to begin anew.
            InvokeEvent(this, new(ClientEventType.LoginFail, $"{failure.Message} [{RefusalCode.Unreadable}]"));
            return;
        }
        // Stands outside the try, so that an exception from here on isn't reported as an
        // unreadable reply.
        Log("Invoking LoginOK event...");
        ConnectionState = State.Connected;
        InvokeEvent(this, new(ClientEventType.LoginOK, "OK"));
    }

    public void LoginResponseError(string firstError)
    {
        // An empty text would tell the user nothing, so it is replaced.
        var error = firstError.Length > 0 ? MarkOutdated(firstError) : "Unknown error.";
        LogError($"Response isn't successful : {error}");
        InvokeEvent(this, new(ClientEventType.LoginFail, error));
        (IsRunning, ConnectionState) = (false, State.ConnectionRefused);
    }

    /// <summary>A link that was opened while the user is logged in.</summary>
    public void ReceiveDynamicLink(string vendor, Uri link)
    {
        Log($"Got a dynamic link during runtime! {link.OriginalString}");
        InvokeEvent(this, new(ClientEventType.DynamicLinkReceived, data: link));
    }

    /// <summary>
    /// The reply comes either plain or as compressed Base64 in a single field. In the second case
    /// the inner object replaces the whole reply, so fields beside "compressed-data" are dropped.
    /// </summary>
    private JObject Unpack(JObject data)
    {
        if (data["compressed-data"] is not { } packed)
        {
            Log("Login response is plain JSON");
            return data;
        }
        var text = packed.StrValue();
        // A null result becomes an exception, which ParseLoginData turns into LoginFail.
        var json = ByteBuffer.DecompressBase64(text)?.DecodeAsString(Encoding.UTF8) ?? throw new JsonException("The log-in brought no data.");
        // 1000 characters of JSON from 250 of Base64 are logged as 25%. The long factor keeps the
        // product from overflowing, and Max prevents a division by zero for empty text.
        Log($"Login response is compressed B64 ({json.Length} -> {text.Length} bytes, {text.Length * 100L / Math.Max(json.Length, 1)}% of original)");
        return JsonText.ParseObject(json);
    }

    private void TakeAccount(JObject data)
    {
        CustomizationMgr = ReadCustomizations(data["customizations"] as JObject);
        var account = RecordJson.Read<VorizaUser>(data.ObjectValue("user"));
        UserID = account.ID;
        Users = new UserProfiles(this, account, RecordJson.Read<VorizaUserScore>(data.ObjectValue("user-score")));
        PrivateLeagues = new PrivateLeaguesManager(this, account);
    }

    // Without the backend's data the present manager is better than none.
    private CustomizationManager ReadCustomizations(JObject? json)
    {
        // Comes first, so that there is an instance to return when the scheme is missing or can't
        // be parsed.
        CustomizationManager.EnsureRegistered();
        if (json == null) LogError("No customization data from server, using local");
        else
        {
            Log("Got customization scheme from server...");
            try
            {
                // The result is picked up through Instance below, hence registerInstance.
                CustomizationManager.FromJSON(json, CustomizationManager.ShippedRoot, registerInstance: true);
                Log("Customization loaded.");
            }
            catch (Exception failure) when (failure is JsonException or InvalidDataException or ArgumentException or FormatException or InvalidCastException)
            {
                // Bad customizations don't stop the log-in. Only the exception types in the filter
                // are forgiven; others reach ParseLoginData and end it.
                LogError($"Failed to parse customizations! {failure.Message}");
            }
        }
        return CustomizationManager.Instance!;
    }

    /// <summary>
    /// Each token is judged alone: an empty one, or one of LongestToken characters or more, leaves
    /// the present value in place. SaveTokens runs in any case, even when the reply has no tokens.
    /// </summary>
    private void TakeTokens(JObject? tokens)
    {
        if (tokens == null) Log("We didn't get any tokens");
        else
        {
            if (tokens.StrOrEmpty("access_token") is { Length: > 0 and < LongestToken } access) TakeAccessToken(access);
            if (tokens.StrOrEmpty("refresh_token") is { Length: > 0 and < LongestToken } refresh)
            {
                _refreshToken = refresh;
                Log("Got a refresh token");
            }
        }
        SaveTokens();
    }

    /// <summary>
    /// Missing rules are replaced by local ones, but rules that are there and can't be read fail
    /// the log-in: unlike customizations, they have no fallback.
    /// </summary>
    private GameRules ReadRules(JObject data)
    {
        if (data["game-rules"] is not { } packed)
        {
            Log("No server rules data, using default local rules");
            return new GameRules();
        }
        Log("Got rules from server...");
        var rules = new GameRules(ByteBuffer.DecompressBase64(packed.StrValue()) ?? throw new InvalidDataException("The server's rules are empty."));
        Log("Server rules loaded.");
        // Reached only once the rules were built, so broken ones never become the default.
        rules.SetAsDefault();
        return rules;
    }

    private void BuildComponents(JObject data)
    {
        // MyAccount must be known by now, so TakeAccount has to run before this.
        var account = MyAccount!;
        Metagame = new MetagameManager(this, data);
        Friends = new FriendsList(this, account, data);
        // The reply may already hold the match requests. If not, they are asked for, and LoginOK
        // doesn't wait for them: IsMatchesReady tells when they are there.
        if (Friends.MatchRequestsLoaded) Log("Match requests preloaded, no additional requests.");
        else RequestMatchRequestsReload();
        Wallet = new Wallet(this, data.ObjectValue("wallet"));
        TeamManager = new TeamManager(this, account);
        // Must precede UpdateUser, which stores a SimpleUser made from this account.
        account.Team = TeamManager.Team;
        Users.UpdateUser(SimpleUser.GenerateSimpleUser(account, true), Moment);
        Log("Got team and formation, all's good.");
        Store = new StoreInventory(this);
        CardSlots = new CardSlotManager(this, account.CardPacks.Values);
        Log("Loaded packs into slots");
        Inventory = new UserInventory(this, data);
        // As with the match requests, a further request is made only if the reply brought no
        // inventory.
        if (Inventory.InventoryLoaded) Log("User inventory preloaded, no additional requests.");
        else GetAllMyItems();
    }
}
