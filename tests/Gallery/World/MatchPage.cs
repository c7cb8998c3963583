/*
 * Sets up a still moment of a match: stadium, cheering crowd, camera, two teams of five and a
 * ball. Home stands towards -z and looks along +z, away the other way round. AddHome and AddAway
 * place the players through SampleTeams and get an Animator back for each, on which Run or a
 * single parameter chooses the movement; no code here runs per frame.
 */
using Zendria.Client.MatchScene.Visuals.Ball;
using Zendria.Client.MatchScene.Visuals.Stadiums;
using Zendria.Engine.Graphics3D;

namespace Zendria.Gallery.World;

/// <summary>Ten players, a ball and a full house, as a match shows them.</summary>
internal sealed class MatchPage : IGalleryScene
{
    private static readonly Color s_red = Color.Hex(0xE8373E), s_blue = Color.Hex(0x2A78F0), s_gold = Color.Hex(0xFFD447);

    public string Name => "World/Match";

    public void Build(Scene scene)
    {
        StadiumBuilder.Build(scene, StadiumLook.All[4], FieldPlan.Default);
        // Needs the stadium first, as it looks for the crowd among the objects that the builder
        // has added.
        SampleCheers.Add(scene);
        SampleCamera.Add(scene, new Vector3(0, 0, 0.3f), pitch: 44, distance: 22.5f);
        AddHome(new SampleTeams(scene));
        AddAway(new SampleTeams(scene));
        var ball = scene.Add("Ball place");
        // Just before the feet of the home attacker, who stands at (0, -0.5) and is turned by 25
        // degrees.
        ball.Transform.Position = new Vector3(0.28f, 0, -0.1f);
        BallBuilder.Build(ball);
    }

    private static void AddHome(SampleTeams teams)
    {
        Texture Kit(int number) => SampleKit.Paint(s_red, Color.White, number, striped: true);
        teams.Add(SampleTeams.Keeper, 1, new Vector3(0, 0, -7.5f), 0, SampleKit.Paint(Color.Hex(0x7BE04A), Color.Hex(0x20262E), 1, false));
        teams.Add(SampleTeams.Defender, 4, new Vector3(-2, 0, -2.5f), 15, Kit(4));
        Run(teams.Add(SampleTeams.Midfielder, 8, new Vector3(2, 0, -1.5f), -25, Kit(8)), 0, 5);
        Run(teams.Add(SampleTeams.Attacker, 9, new Vector3(0, 0, -0.5f), 25, Kit(9)), 0, 5);
        Run(teams.Add(SampleTeams.Attacker, 11, new Vector3(-2, 0, 3.5f), 30, Kit(11)), 0, 5);
    }

    private static void AddAway(SampleTeams teams)
    {
        Texture Kit(int number) => SampleKit.Paint(s_blue, s_gold, number, striped: false);
        // The first number names the object and picks the face, the one in the kit is what can be
        // read on it. Away players get 21 to 30 for the former, so they don't share a look with
        // home players 1 to 11.
        var keeper = teams.Add(SampleTeams.Keeper, 21, new Vector3(0, 0, 7.5f), 180, SampleKit.Paint(Color.Hex(0xFF9A2E), Color.Hex(0x20262E), 1, false));
        keeper.SetBool(Animator.ParameterId("Goalkeeper Defending"), true);
        teams.Add(SampleTeams.Defender, 23, new Vector3(1, 0, 4.5f), 195, Kit(3));
        Run(teams.Add(SampleTeams.Midfielder, 25, new Vector3(-1, 0, 1.5f), 160, Kit(5)), 0, 5);
        teams.Add(SampleTeams.Attacker, 27, new Vector3(2, 0, 1.5f), 215, Kit(7));
        // Runs sideways: 5 to the right and 0 forward, while the other runners have it the other
        // way round.
        Run(teams.Add(SampleTeams.Midfielder, 30, new Vector3(-3, 0, -0.5f), 110, Kit(10)), 5, 0);
    }

    /// <summary>
    /// The three parameters belong together: the flag starts the run, the two floats give its
    /// direction as seen by the player.
    /// </summary>
    private static void Run(Animator animator, float right, float forward)
    {
        animator.SetBool(Animator.ParameterId("Running"), true);
        animator.SetFloat(Animator.ParameterId("MovementX"), right);
        animator.SetFloat(Animator.ParameterId("MovementY"), forward);
    }
}
