/*
 * Checks how accounts come into being and how one gets back into them: what a new guest is given,
 * what the login data must hold for a client to build its state, and which tokens, passwords and
 * social accounts open which account. The tests send requests through TestBackend and read the
 * answers, and some reach into its World to create squads, change rows or open sessions directly.
 * xUnit makes a new instance of the class for each test, so each one begins with a backend of its
 * own that Dispose ends. Where time or a new start matters, a test moves the backend's clock or
 * restarts it, and the accounts have to outlast both.
 */
using Zendria.Core.Customization;
using Zendria.Core.Foundation.Bytes;
using Zendria.Core.Records.Competition;
using Zendria.Core.Records.Matches;
using Zendria.Core.Records.People;
using Zendria.Core.Records.Possessions;
using Zendria.LocalBackend.Store;

namespace Zendria.LocalBackend.Tests;

public sealed class LoginTests : IDisposable
{
    private readonly TestBackend _backend = new();

    public void Dispose() => _backend.Dispose();

    [Fact]
    public void NobodyBeginsInGreyNorWithAGoalkeeperWhoWearsFive()
    {
        // One good squad says little about the next one, so sixty are made in a row.
        for (var i = 0; i < 60; i++)
        {
            var team = _backend.Backend.World.Squads.CreateFirst().Team;
            // The order counts as well as the numbers: whoever stands fifth has to wear 1, not the
            // 5 that his place in the list would suggest.
            Assert.Equal([8, 9, 11, 4, 1], team.Players.Take(5).Select(static player => player.SquadNumber));
            Assert.False(KitLook.IsDull(team.Customization));
        }
    }

    [Fact]
    public void FriendsWhoComeTogetherKeepTheirShirtsInTheirFirstMatch()
    {
        List<CustomizationInstance?> looks = [];
        for (var i = 0; i < 40; i++)
        {
            var look = CustomizationInstance.TeamFromCompactText(_backend.Backend.World.NewAccounts.CreateGuest().Look, CustomizationManager.Instance!);
            // Each look is compared with up to three before it, so any four guests in a row can be
            // told apart. The first guest has nobody to be compared with, and Assert.All passes on
            // an empty list.
            Assert.All(looks.TakeLast(3), other => Assert.NotEqual(0, KitLook.Compare(look, other)));
            looks.Add(look);
        }
    }

    [Fact]
    public async Task SomebodyNewComesInWhateverTheOthersWear()
    {
        // Hooped, these leave no colour for a fourth team.
        foreach (var (first, second) in new[] { ("forest", "fuchsia"), ("coral", "violet"), ("lavender", "sand") })
        {
            var client = new ClientState(_backend.LogIn());
            var shirt = client.Team.Customization!.getSlotData("jersey-shirt", KitLook.PlayersSet)!;
            shirt.ChosenNode = CustomizationManager.Instance!.getResourceNode("jersey-shirts", "hoops");
            // Zip pairs the first colour slot with the first name and the second with the second.
            // Each colour is looked up in the palette of its own slot, because a tag only means
            // something within a palette.
            foreach (var (slot, color) in shirt.BaseSlot.ColorSlots.Zip([first, second]))
                shirt.SetColor(slot, CustomizationManager.Instance.getPalette(slot.PaletteTag)!.getColorByTag(color)!);
            Assert.Equal("", client.SaveTeam());
        }
        // A search without end would keep everybody waiting.
        await Task.Run(_backend.LogIn).WaitAsync(TimeSpan.FromSeconds(30));
    }

    [Fact]
    public void InAnOlderWorldBotsLeaveTheColoursOfPitchesAndUsersKeepTheirs()
    {
        var client = new ClientState(_backend.LogIn());
        var shirt = client.Team.Customization!.getSlotData("jersey-shirt", KitLook.PlayersSet)!;
        shirt.SetColor(shirt.BaseSlot.ColorSlots[0], CustomizationManager.Instance!.getPalette("team-colors")!.getColorByTag("clover")!);
        Assert.Equal("", client.SaveTeam());
        // Makes the store look like one from before the rule. The mark in meta goes, and the bot
        // with person 7 gets the clover shirt of the user, who has person 0. The look stands in
        // two places, in its own column and inside the team's JSON, so both are copied, while the
        // rest of the bot's team stays.
        _backend.Backend.World.Store.Execute(
            """
            DELETE FROM meta WHERE name = 'ground-colors';
            UPDATE accounts SET (look, team) = (SELECT look, json_set(accounts.team, '$.customizationData', mine.team -> '$.customizationData')
                FROM accounts mine WHERE mine.person = 0)
            WHERE person = 7
            """);
        // The rows were changed behind the back of the running world, so it has to be opened anew
        // before it is judged.
        _backend.Restart();

        var world = _backend.Backend.World;
        Assert.All(world.Store.List<Account>("SELECT * FROM accounts"), account =>
        {
            var team = world.Teams.Of(account).Team;
            // For a bot this expects false, also for number 7, who has just been given clover. For
            // the user it expects true, so a repair that repainted everybody would fail here.
            Assert.Equal(!account.IsBot, KitLook.HasShirtIn(KitLook.GroundColors, team.Customization));
            Assert.Equal(account.Look, team.Customization!.ToCompactText());
        });
    }

    [Fact]
    public void EveryLineUpOfABotKeepsTheRules()
    {
        var world = _backend.Backend.World;
        Assert.All(world.Data.LineUps.Values, lineUp =>
        {
            UserTeam.CreateMinimalTeam(world.Rules, "Team", out _, out var formation);
            // Nothing is asserted on a result: the line-up passes if neither placing the players
            // nor validating the formation throws.
            Squads.PutPlayers(formation, lineUp);
            world.Rules.ValidateFormation(formation);
        });
    }

    [Fact]
    public void AGuestGetsAllThatTheClientBuildsItsStateFrom()
    {
        var data = _backend.LogIn().LoginData;

        // The steps follow what depends on what: the team needs the rules, and the formation needs
        // both the rules and the team.
        var rules = new GameRules(ByteBuffer.DecompressBase64(data.StrValue("game-rules"))!);
        // Only parsing is tested. With registerInstance false the shared
        // CustomizationManager.Instance stays as it is, which other tests read.
        Assert.NotNull(CustomizationManager.FromJSON(data.ObjectValue("customizations"), "", registerInstance: false));
        var user = RecordJson.Read<VorizaUser>(data["user"]!);
        // Team and formation are JSON texts within the user's JSON, so they are parsed a second
        // time.
        var team = new UserTeam(rules, JsonText.ParseObject(user.UserTeam));
        rules.ValidateFormation(new TeamFormation(rules, team, JsonText.ParseObject(user.TeamFormation)));
        var packs = user.CardPacks.Values.ToList();
        Assert.Single(packs, pack => pack.Origin == CardPackOriginEnum.FreePack);
        Assert.Single(packs, pack => pack.Origin == CardPackOriginEnum.WinnersPack);
        Assert.Equal((3, 1), (user.Friends!.Count, user.FriendRequests!.Count));

        StoreUtils.ValidateTeam(team, [.. RecordJson.ReadList<VorizaUserItem>(data["items"])]);
        var wallet = RecordJson.Read<VorizaUserWallet>(data["wallet"]!);
        // These 150 coins are the start from which the match tests count fees and prizes.
        Assert.Equal((150, 10), (wallet.GetAmount("COIN"), wallet.GetAmount("BOND")));

        var group = RecordJson.Read<Group>(data["group"]!);
        Assert.Equal(user.GroupId, data["group"]!["id"]!.StrValue());
        // DistinctBy makes a user who is listed twice count once, so thirty rows with a repetition
        // would fail.
        Assert.Equal(30, group.UserScores!.DistinctBy(score => score.UserId).Count());
        // Building the stadium is the check itself: data that can't be unpacked or read would
        // throw here.
        Assert.All(RecordJson.ReadList<Arena>(data["arenas"]), arena => _ = new Stadium(ByteBuffer.DecompressBase64(arena.Stadium)!));
    }

    [Fact]
    public void CompressedDataIsTheSameData()
    {
        var player = _backend.LogIn();
        (string, string)[] form = [("access_token", player.AccessToken), ("compressed", "true")];
        var data = _backend.Post("auth/login/tokens", "", form).Data();

        // Undoes the packing from the outside in: Base64, compression, UTF-8, JSON. The same
        // account has logged in both times, so its team has to be the same text.
        var unpacked = JsonText.ParseObject(ByteBuffer.DecompressBase64(data.StrValue("compressed-data"))!.DecodeAsString(System.Text.Encoding.UTF8));
        Assert.Equal(player.LoginData["user"]!["UserTeam"], unpacked["user"]!["UserTeam"]);
    }

    [Fact]
    public void SavedTokensOpenTheSameAccountAsLongAsOneOfThemIsGood()
    {
        var (player, other) = (_backend.LogIn(), _backend.LogIn());
        Assert.Equal(player.Id, _backend.LogIn(player.AccessToken, "").Data()["user"]!["ID"]!.StrValue());

        // Two hours are more than an access token lasts, as the 401 below shows. The restart adds
        // that refresh tokens must be kept in the store and not just in memory.
        _backend.Clock.Advance(TimeSpan.FromHours(2));
        _backend.Restart();
        Assert.Equal(401, player.Get("user/events").HttpStatus);
        Assert.NotEqual("", _backend.LogIn(player.AccessToken, "").Error());
        // A good refresh token of somebody else doesn't help: both tokens have to belong to the
        // same account.
        Assert.NotEqual("", _backend.LogIn(player.AccessToken, other.RefreshToken).Error());
        Assert.Equal(player.Id, _backend.LogIn(player.AccessToken, player.RefreshToken).Data()["user"]!["ID"]!.StrValue());

        Assert.NotEqual("", Refresh(player.AccessToken, other.RefreshToken).Error());
        // The new token replaces the old one in the player, so that the next request is sent with
        // it.
        player.AccessToken = Refresh(player.AccessToken, player.RefreshToken).Data().StrValue("access_token");
        Assert.Equal(200, player.Get("user/events").HttpStatus);
    }

    [Fact]
    public void ForgedTokensAreRefused()
    {
        var (player, other) = (_backend.LogIn(), _backend.LogIn());
        var (mine, theirs) = (player.AccessToken.Split('.'), other.AccessToken.Split('.'));
        // The parts of a JSON Web Token are written without padding, so the equals signs are cut
        // off. Otherwise the token could be refused for its form and not for its missing
        // signature.
        var unsigned = Convert.ToBase64String("""{"alg":"none"}"""u8).TrimEnd('=');
        // The third one puts the other player's claims between one's own header and signature, so
        // the signature no longer fits. The last two have no signature, and the very last also
        // says in its header that it needs none.
        string[] forged = ["", "nonsense", $"{mine[0]}.{theirs[1]}.{mine[2]}", $"{mine[0]}.{mine[1]}.", $"{unsigned}.{mine[1]}."];

        Assert.All(forged, token =>
        {
            Assert.Equal(401, _backend.Get("user/events", token).HttpStatus);
            // The refresh token is good here. It may renew an access token that has expired, but
            // it must not make up for a forged one.
            Assert.NotEqual("", _backend.LogIn(token, player.RefreshToken).Error());
        });
    }

    [Fact]
    public void WhoRegistersLogsInWithHisPassword()
    {
        // All three faults come back in one answer, in the order of the form, so a user can
        // correct them together.
        Assert.Equal(["username", "email", "pass"], Register("a b", "nobody", "short").Json().ObjectValue("errors").Properties().Select(error => error.Name));
        Assert.Equal("", Register("Coach_1", "coach@example.com", "correct horse").Error());
        // The username is valid here, so the four overlong fields are the ones to be named. A
        // length of 100,000 shows that there is an upper limit too.
        var endless = new string('x', 100_000);
        (string, string)[] form = [("username", "Coach_2"), ("pass", endless), ("email", $"a@b.{endless}"), ("name", endless), ("lastName", endless)];
        Assert.Equal(
            ["email", "pass", "name", "lastName"],
            _backend.Post("auth/register", "", form).Json().ObjectValue("errors").Properties().Select(error => error.Name));
        // Names that differ only in upper and lower case count as the same.
        Assert.Equal("This username is taken.", Register("coach_1", "other@example.com", "correct horse").Error());

        Assert.Equal("Coach_1", WithPassword("Coach_1", "correct horse").Data()["user"]!["Username"]!.StrValue());
        // ToList makes the eleven attempts run here, one after the other, before the unknown name
        // below is tried.
        var wrong = Enumerable.Range(0, 11).Select(_ => WithPassword("Coach_1", "wrong horse").Error()).ToList();
        // Index 10 is the eleventh attempt. Its answer differs from the first one, and somebody
        // whose name doesn't exist gets the same answer at that moment.
        Assert.Equal(WithPassword("nobody", "wrong horse").Error(), wrong[10]);
        Assert.NotEqual(wrong[0], wrong[10]);
    }

    [Fact]
    public void NoSecretStaysReadable()
    {
        var guest = _backend.LogIn();
        Register("Coach_1", "coach@example.com", "correct horse");
        guest.Post("user/link-fb", ("facebook_access_token", "social-secret"));
        // The files are read from outside next, so the backend has to let go of them and finish
        // writing first.
        _backend.Backend.Dispose();

        // Latin-1 turns each byte into one character, so a secret in plain ASCII is found in
        // binary files as well.
        var files = Directory.GetFiles(_backend.Folder).Select(file => System.Text.Encoding.Latin1.GetString(File.ReadAllBytes(file))).ToList();
        Assert.All(files, text => Assert.DoesNotContain("correct horse", text));
        Assert.All(files, text => Assert.DoesNotContain("social-secret", text));
        Assert.All(files, text => Assert.DoesNotContain(guest.RefreshToken, text));
    }

    [Fact]
    public void ALinkedSocialAccountOpensItsGameAccountOnly()
    {
        var (player, other) = (_backend.LogIn(), _backend.LogIn());
        (string, string)[] token = [("facebook_access_token", "social-secret")];
        Assert.True(player.Post("user/link-fb", token).Data()["user"]!["LinkedWithFacebook"]!.BoolValue());
        // The second account isn't linked. The error names the account to which the social one
        // already belongs.
        Assert.Equal(player.Id, other.Post("user/link-fb", token).Json()["errors"]!["account-id"]!.StrValue());

        var access = _backend.Post("auth/f-relogin", "", token).Data()["tokens"]!["access_token"]!.StrValue();
        Assert.Equal(player.Id, _backend.LogIn(access, "").Data()["user"]!["ID"]!.StrValue());
        player.Post("user/disconnect-fb");
        Assert.NotEqual("", _backend.Post("auth/f-relogin", "", token).Error());
    }

    [Fact]
    public void NobodyForeseesAKeyWhoForeseesTheIds()
    {
        var player = _backend.LogIn();
        var draw = Ids.Draw;
        // Draw is a static delegate, so a predictable one can take its place. A key made from it
        // would be just as predictable and would fail below.
        Ids.Draw = static length => new('0', length);
        var key = _backend.Backend.World.Sessions.Open(player.Id);
        // Put back before the assertion, so that a failed check doesn't leave the predictable draw
        // to other tests.
        Ids.Draw = draw;
        Assert.NotEqual(new('0', 64), key);
    }

    [Theory]
    [InlineData(false, "[1001]")]
    [InlineData(true, "[1002]")]
    public void AGameOfAnotherVersionIsTold(bool isOpen, string code)
    {
        // The second backend works in the same folder, so the first one has to end before it
        // begins.
        _backend.Backend.Dispose();
        using var backend = new Backend(new BackendOptions(_backend.Folder) { IsOpen = isOpen }, _backend.Clock);
        // One version below the current one. The code in the answer depends on IsOpen: [1002] if
        // the backend is open, [1001] if not.
        var older = new Dictionary<string, string> { ["client-v"] = $"{RecordJson.ProtocolVersion - 1}" };
        Assert.Contains(code, backend.Handle(new("POST", "auth/register-guest", older, "")).Error());
    }

    private HttpAnswer Refresh(string access, string refresh) =>
        _backend.Post("auth/token/refresh", "", ("old_token", access), ("refresh_token", refresh));

    private HttpAnswer WithPassword(string username, string password) =>
        _backend.Post("auth/login", "", ("username", username), ("pass", password));

    private HttpAnswer Register(string username, string email, string password) =>
        _backend.Post("auth/register", "", ("username", username), ("email", email), ("pass", password));
}
