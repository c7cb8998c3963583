using Newtonsoft.Json.Linq;

namespace Zendria.Client.MatchNetwork.Server;

/// <summary>Where local matches are played.</summary>
public static class TempStadiums
{
    private static readonly (string Name, string Tag)[] s_all =
    [
        ("Muddy stadium", "01-mud-stadium"),
        ("Dirty stadium", "02-dirt-stadium"),
        ("Concrete stadium", "03-concrete-stadium"),
        ("Paved stadium", "04-pavement-stadium"),
        ("Grassy stadium", "05-grass-stadium"),
    ];

    public static Stadium Draw()
    {
        var (name, tag) = s_all[Random.Shared.Next(s_all.Length)];
        return new Stadium(new JObject
        {
            ["name"] = name,
            ["customizationData"] = new JArray(new JObject
            {
                ["slot"] = "stadium-base-type",
                ["set"] = "static",
                ["chosenSwitchable"] = tag,
                ["chosenColors"] = new JObject(),
            }),
        });
    }
}
