using System.Text;
using Newtonsoft.Json;
using Zendria.Core.Customization;

namespace Zendria.LocalBackend.World;

/// <summary>Everything that the client needs to begin, in one reply.</summary>
public sealed class LoginData(GameWorld world)
{
    private readonly string _rules = world.Rules.SerializeToBinary(new ByteBuffer()).GetCompressedBase64();
    private readonly JObject _customizations = CustomizationManager.Instance!.serializeToJSON();

    /// <param name="account">Who logs in.</param>
    /// <param name="refreshToken">Empty when the client keeps the one it has.</param>
    /// <param name="compressed">Whether the client can unpack it.</param>
    public JObject Create(Account account, string refreshToken, bool compressed)
    {
        var group = world.Groups.Of(account);
        var data = new Reply
        {
            ["user"] = world.Accounts.Whole(account, group.Id),
            ["user-score"] = world.Accounts.Score(account),
            ["group"] = Groups.ToJson(group),
            ["wallet"] = world.Accounts.Wallet(account),
            ["divisions"] = world.Ladder.Divisions,
            ["arenas"] = world.Ladder.Arenas,
            ["items"] = world.Items.Of(account.Id),
            ["requests"] = world.Challenges.To(account.Id),
            ["sent-requests"] = world.Challenges.From(account.Id),
            ["tokens"] = new JObject { ["access_token"] = world.Tokens.Create(account.Id), ["refresh_token"] = refreshToken },
            ["game-rules"] = _rules,
            ["customizations"] = _customizations,
        }.Data;
        return compressed ? new() { ["compressed-data"] = Compress(data) } : data;
    }

    private static string Compress(JObject data) => new ByteBuffer(Encoding.UTF8.GetBytes(data.ToString(Formatting.None))).GetCompressedBase64();
}
