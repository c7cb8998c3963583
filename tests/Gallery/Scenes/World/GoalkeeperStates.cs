/*
 * Hands StatesPage the keeper body and the goalkeepers' animator controller, under the page's
 * name.
 */
using Zendria.Client.MatchScene.Visuals;
using Zendria.Client.MatchScene.Visuals.Figures;

namespace Zendria.Gallery.Scenes.World;

internal sealed class GoalkeeperStates() : StatesPage("World/Goalkeeper states", SampleTeams.Keeper, AnimatorControllers.Goalkeeper);
