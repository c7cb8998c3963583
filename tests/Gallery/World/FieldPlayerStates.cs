/*
 * Supplies the shared states page with a midfielder's body and the field players' graph.
 */
using Zendria.Client.Figures;

namespace Zendria.Gallery.World;

internal sealed class FieldPlayerStates() : StatesPage("World/Field player states", SampleTeams.Midfielder, AnimatorControllers.FieldPlayer);
