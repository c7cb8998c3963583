/*
 * Supplies the shared states page with the keeper's body and graph.
 */
using Zendria.Client.Figures;

namespace Zendria.Gallery.World;

internal sealed class GoalkeeperStates() : StatesPage("World/Goalkeeper states", SampleTeams.Keeper, AnimatorControllers.Goalkeeper);
