/*
 * Checks that a bug report keeps its text when the server refuses it, and is cleared and closed
 * once the server accepts it. A ScriptedServer takes the place of the transport, and its Answer is
 * swapped between two calls of Send. The static network and server data must be set up before the
 * panel is used.
 */
using Zendria.Client.Backend;
using Zendria.Client.Backend.Http;
using Zendria.Client.MatchScene.Control.Hud;
using Zendria.Core.Records;

namespace Zendria.Client.MatchScene.Tests.Hud;

public sealed class ReportPanelTests
{
    [Fact]
    public void What_was_typed_stays_until_it_has_arrived()
    {
        var server = new ScriptedServer();
        using var game = new HudFixture();
        NetWrapper.Transport = server;
        NetWrapper.InitMainThread();
        game.Host.App.Scenes.Lasting.Add("Network").AddComponent<NetworkHelper>();
        StaticData.selectedServer = VorizaServerInfo.FromSingleJSON(RealBackend.Server);
        StaticData.ConstructMasterClient();
        try
        {
            HudFixture.Scene.onReport();
            game.Step(1);
            var report = HudFixture.Scene.reportShutter.Object.GetComponent<ReportPanel>()!;
            report.txtBugDetails.Text = "The ball is square";
            server.Answer = static _ => ScriptedServer.Reply(status: 1, error: "No.");
            Send();
            Assert.Equal(("The ball is square", true), (report.txtBugDetails.Text, HudFixture.Scene.reportShutter.IsOpen));
            server.Answer = static _ => ScriptedServer.Reply();
            Send();
            Assert.Equal(("", false), (report.txtBugDetails.Text, HudFixture.Scene.reportShutter.IsOpen));

            // Two presses have led to exactly two requests, so the refused report was not repeated
            // unasked.
            Assert.Equal(2, server.Calls.Count);

            void Send()
            {
                // The first step lets the answer arrive and open its message, and the second lets
                // the panel react to OK.
                report.OnSendReport();
                game.Step(1);
                UIManager.DialogMgr.OnMessageBoxOK();
                game.Step(1);
            }
        }
        finally
        {
            (StaticData.masterClient, StaticData.selectedServer) = (null, null);
        }
    }
}
