/*
 * Fixes the generic list's item type, so AddList can name it.
 */
using Zendria.Client.Metagame;
using Zendria.Client.Ui.Lists;

namespace Zendria.Client.FrontEnd.Home.LiveMatches;

public sealed class StadiumList : QovListContainer<MatchInProgress?>;
