/*
 * Hands StatesPage the midfielder body and the field players' animator controller, under the
 * page's name.
 */
using Zendria.Client.MatchScene.Visuals;
using Zendria.Client.MatchScene.Visuals.Figures;

namespace Zendria.Gallery.Scenes.World;

internal sealed class FieldPlayerStates() : StatesPage("World/Field player states", SampleTeams.Midfielder, AnimatorControllers.FieldPlayer);
