/*
 * Shows the store's details panel for one offered player, with a strip of the sample team's
 * portraits. Build opens the sample session first, because both parts take their players from it.
 * The panel is not filled there: an Opener component keeps the panel and the session, and hands
 * the player over on its first frame.
 */
using Zendria.Client.FrontEnd.Shop;
using Zendria.Client.FrontEnd.Team;
using Zendria.Client.Ui.Lists;
using Zendria.Gallery.Hub;
using Zendria.Gallery.Screens.Samples;

namespace Zendria.Gallery.Widgets;

/// <summary>A player of the store, and portraits as on a profile.</summary>
internal sealed class PlayerDetailsPage : IGalleryScene
{
    public string Name => "Widgets/Player details";

    public void Build(Scene scene)
    {
        var session = SampleSession.Open(scene);
        HubPage.Build(scene, "Trickster", (body, _) =>
        {
            var details = body.AddGroup("Details").AddComponent<PlayerDetailsPanel>();
            details.Object.Rect.Stretch(24, 0, 24, 0);
            scene.Add("Opener").AddComponent<Opener>(opener => (opener.Details, opener.Session) = (details, session));
            body.AddStrip<TeamPlayerList, TeamPlayer>("Portraits", list =>
            {
                (list.listItemTemplate, list.itemSize, list.hSpacing) = (PlayerPortraitController.Template, PlayerPortraitController.Size, 12);
                list.paddingLeft = 26;
                list.Add(session.Team.Players);
            }).Row(894, 210);
        });
    }

    // Once the texts are there.
    private sealed class Opener : Component
    {
        public PlayerDetailsPanel? Details { get; set; }

        public SampleSession? Session { get; set; }

        /// <summary>
        /// First throws when no offer has this id, so the sample store must keep it, with at least
        /// one item inside.
        /// </summary>
        protected override void OnFirstFrame() =>
            Details?.SetPlayerType(Session!.Store.MarketItems.First(static offer => offer.Id == "offer-atk2-0-0").Items[0].Item);
    }
}
