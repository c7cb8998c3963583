using Newtonsoft.Json;
using Zendria.Core.Customization;
using Zendria.Core.Foundation.Bytes;

namespace Zendria.LocalBackend.World;

/// <summary>Everything that the client needs to begin, in one reply.</summary>
public sealed class LoginData(GameWorld world)
{
    private readonly string _rules = world.Rules.SerializeToBinary(new ByteBuffer()).GetCompressedBase64();
    private readonly string _customizations = CustomizationManager.Instance!.serializeToJSON().ToString(Formatting.None);

    /// <param name="account">Who logs in.</param>
    /// <param name="start">Which of his games.</param>
    /// <param name="refreshToken">Empty when the client keeps the one it has.</param>
    /// <param name="compressed">Whether the client can unpack it.</param>
    public Reply Create(Account account, string start, string refreshToken, bool compressed)
    {
        var group = world.Groups.Of(account);
        return new()
        {
            IsCompressed = compressed,
            ["user"] = world.Accounts.Whole(account, group.Id),
            ["user-score"] = world.Accounts.Score(account),
            ["group"] = Groups.ToJson(group),
            ["wallet"] = world.Accounts.Wallet(account),
            ["divisions"] = world.Ladder.Divisions,
            ["arenas"] = world.Ladder.Arenas,
            ["items"] = world.Items.Of(account.Id),
            ["requests"] = world.Challenges.To(account.Id),
            ["sent-requests"] = world.Challenges.From(account.Id),
            ["tokens"] = new JObject { ["access_token"] = world.Tokens.Create(account.Id, start), ["refresh_token"] = refreshToken },
            ["game-rules"] = _rules,
            ["customizations"] = new JRaw(_customizations),
            // By this a game knows that it may send again what must not be done twice.
            ["keeps-answers"] = new JValue(true),
        };
    }
}
