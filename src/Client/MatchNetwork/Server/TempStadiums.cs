/*
 * Draws one look at random and wraps its name and tag in the JSON from which a Stadium is built.
 */
using Newtonsoft.Json.Linq;
using Zendria.Client.MatchScene.Visuals.Stadiums;

namespace Zendria.Client.MatchNetwork.Server;

/// <summary>Where local matches are played.</summary>
public static class TempStadiums
{
    public static Stadium Draw()
    {
        // Next leaves out its upper bound, so three looks give an index from 0 to 2. The list must
        // not be empty.
        var look = StadiumLook.All[Random.Shared.Next(StadiumLook.All.Count)];
        return new Stadium(new JObject
        {
            ["name"] = look.Name,
            ["customizationData"] = new JArray(new JObject
            {
                ["slot"] = "stadium-base-type",
                ["set"] = "static",
                ["chosenSwitchable"] = look.Tag,
                ["chosenColors"] = new JObject(),
            }),
        });
    }
}
