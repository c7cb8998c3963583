/*
 * Gives a club's name a crest, painted on first use and then taken from a dictionary that all
 * scenes share. The name itself is turned into the seed for RandomTeam, so no table of clubs is
 * needed.
 */
using Zendria.Client.Customization;

namespace Zendria.Gallery.Kits;

/// <summary>Crests of made-up clubs. Each is painted once, however many rows show it.</summary>
internal static class ClubCrests
{
    private const int Pixels = 256;

    private static readonly Dictionary<string, Sprite> s_crests = [];

    public static Image AddClubCrest(this SceneObject parent, string club) => parent.AddImage($"Crest of {club}", Find(parent.Scene, club));

    private static Sprite Find(Scene scene, string club)
    {
        if (s_crests.TryGetValue(club, out var known)) return known;
        var renderer = CrestRenderer.Instance ?? CrestRenderer.Build(scene);
        // Folds the letters into a seed from 0 to 996: "A" gives (267 * 31 + 65) % 997 = 366.
        // Unlike GetHashCode, this stays the same from one run to the next, though two names may
        // share a number.
        var look = RandomTeam.Create(club.Aggregate(267, static (number, letter) => (number * 31 + letter) % 997)).Customization ?? throw new InvalidOperationException($"{club} has no crest.");
        return s_crests[club] = new Sprite(renderer.PaintCustomization(look, null, Pixels));
    }
}
