/*
 * Writes a squad's team and formation as JSON without indentation and its look as compact text,
 * anew at each access.
 */
using Newtonsoft.Json;

namespace Zendria.LocalBackend.World;

/// <summary>A squad as accounts keep it.</summary>
internal static class SquadTexts
{
    extension(Squad squad)
    {
        public string TeamText => squad.Team.SerializeToJSON().ToString(Formatting.None);

        public string FormationText => squad.Formation.SerializeToJSON().ToString(Formatting.None);

        public string Look => squad.Team.Customization!.ToCompactText();
    }
}
