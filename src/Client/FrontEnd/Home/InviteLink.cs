namespace Zendria.Client.FrontEnd.Home;

/// <summary>Brings somebody into the game, and tells the backend who has sent him.</summary>
public sealed class InviteLink(string userID)
{
    private const string Site = "https://zendria.example";
    private const string Domain = "https://link.zendria.example/";
    private const string AppIdentifier = "example.zendria";

    private static readonly (string Name, string Value)[] s_details =
    [
        ("source", "mysource"), ("medium", "mymedium"), ("campaign", "mycampaign"), ("term", "myterm"), ("content", "mycontent"),
        ("ios.bundle", AppIdentifier), ("ios.fallback", Site), ("ios.scheme", "mycustomscheme"), ("ios.version", "0.9.100"),
        ("tablet.bundle", AppIdentifier), ("tablet.fallback", Site),
        ("store.affiliate", "partner"), ("store.campaign", "campaign"), ("store.provider", "provider"),
        ("android.package", AppIdentifier), ("android.fallback", Site), ("android.version", "100"),
        ("title", "Zendria 2018"), ("description", "Come and play!"), ("image", Site + "/invitation.png"),
    ];

    /// <summary>What the app is opened with.</summary>
    public Uri Link { get; } = new($"{Site}/qzx?invitedBy={Uri.EscapeDataString(userID)}");

    /// <summary>For the deep-link service, with what it shows and where it leads those without the app.</summary>
    public Uri DeepLink => new(Domain + "?" + string.Join('&', s_details.Prepend(("link", Link.AbsoluteUri)).Select(static detail => $"{detail.Item1}={Uri.EscapeDataString(detail.Item2)}")));
}
