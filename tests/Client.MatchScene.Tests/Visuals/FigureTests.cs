/*
 * Checks the figures of players: the shape of the body model, the looks which FigureLook gives,
 * and the movement of a kick. The looks are compared before and after changes to the team, to find
 * out what may alter a face: a new owner does, a new name, number or type doesn't. The model tests
 * measure vertices, with MiddleOf finding where a bone's part of the body is. Each test runs with
 * a host of its own, which is disposed afterwards.
 */
using Zendria.Client.Figures;
using Zendria.Core.Customization;
using Zendria.Core.Foundation.Bytes;
using Zendria.Engine.Graphics3D;

namespace Zendria.Client.MatchScene.Tests.Visuals;

public sealed class FigureTests : IDisposable
{
    private const string Body = "DataFiles/master-server/customization/resources/player-bodies/BrisomoTelo";
    private readonly HeadlessHost _host = new CleanGame();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_figure_looks_along_z_and_has_its_left_hand_on_the_left()
    {
        var model = ModelShelf.Get(Body);
        // Vertices lower than 0.03 are the soles. Toes reach farther from the ankle than heels, so
        // the larger extent must be on the positive side of Z.
        var boots = model.Parts[0].Mesh.Vertices.Where(vertex => vertex.Y < 0.03f).ToArray();
        Assert.True(boots.Max(vertex => vertex.Z) > -boots.Min(vertex => vertex.Z) + 0.02f, "The toes point backwards.");
        Assert.True(MiddleOf(model, "handL").X < -0.1f, "The figure is mirrored.");
    }

    [Fact]
    public void Players_keep_their_faces_under_new_names_and_no_two_look_alike()
    {
        CustomizationManager.EnsureRegistered();
        var rules = GameRules.LoadShipped();
        UserTeam.CreateDefaultTeam(rules, "Reds", out var team, out _);
        team.Owner = "somebody";
        // The query for the first eight isn't run until it is used, so the last check below
        // computes their looks anew, under the other owner. The faces are a finished list and keep
        // the old ones.
        var (first, newcomer) = (team.Players.Take(8), team.Players.Last(player => player.Type.UpgradableTo.Count > 0));
        var faces = first.Select(FigureLook.Of).ToList();
        Assert.Equal(faces.Count, faces.Select(static face => face.HairStyle).Distinct().Count());
        (team.Name, team.Players[0].Name, team.Players[0].SquadNumber) = ("Blues", "Zoe", 99);
        // Name, team name and number have changed, and the look must not depend on them.
        Assert.Equal(faces[0], FigureLook.Of(team.Players[0]));
        // Whoever was bought learns something without becoming somebody else, and has no twin of his kind.
        var face = FigureLook.Of(newcomer);
        newcomer.Type = rules.GetPlayerType(newcomer.Type.UpgradableTo[0]);
        Assert.Equal(face, FigureLook.Of(newcomer));
        // Compares the whole team, after the newcomer's change of type.
        Assert.Distinct(team.Players.Select(FigureLook.Of));
        team.Owner = "somebody else";
        Assert.Empty(first.Select(FigureLook.Of).Intersect(faces));
    }

    [Fact]
    public void Whoever_sees_a_match_again_knows_its_players()
    {
        CustomizationManager.EnsureRegistered();
        var rules = GameRules.LoadShipped();
        UserTeam.CreateDefaultTeam(rules, "Reds", out var team, out var formation);
        var match = new MatchSnapshot(rules, team, formation, team, formation);
        (match.HomeTeam.Owner, team.Owner) = ("somebody", "somebody");
        // Writes the match and reads it back into itself, which replaces its teams. The buffer has
        // to be rewound, as writing leaves it at its end. The look must therefore come from what
        // is stored, not from the object.
        match.DeserializeCompleteStateFromBinary(match.SerializeCompleteStateToBinary(new ByteBuffer(), true, true, true).Rewind());
        Assert.NotSame(team, match.HomeTeam);
        Assert.Equal(FigureLook.Of(team.Players[1]), FigureLook.Of(match.HomeTeam.Players[1]));
    }

    [Fact]
    public void A_kick_swings_the_foot_forwards_while_the_body_stays()
    {
        var figure = new FigureWardrobe().GetBody(Body, small: true).Instantiate(_host.App.Scenes.Active.Add("player"));
        var animator = figure.GetComponent<Animator>();
        Assert.NotNull(animator);
        animator.Controller = AnimatorControllers.FieldPlayer;
        var foot = animator.Model?.Skeleton?.Find("footR") ?? -1;
        // The foot's place in the unposed model; the skin matrix carries it into the pose of the
        // moment.
        var standing = MiddleOf(animator.Model, "footR");
        animator.SetTrigger(Animator.ParameterId("HighKick"));

        var farthest = 0f;
        for (var step = 0; step < 30; step++)
        {
            _host.Step();
            // The foot swings out and back within the 30 steps, so the farthest point is kept
            // instead of the last.
            farthest = Math.Max(farthest, Vector3.Transform(standing, animator.SkinMatrix(foot)).Z);
        }

        Assert.True(farthest > standing.Z + 0.1f);
        // The kick moves bones, not the figure itself.
        Assert.Equal(Vector3.Zero, figure.Transform.Position);
        Assert.Empty(_host.Errors);
    }

    /// <summary>
    /// Averages the vertices which the bone holds firmly: of the four influences of a vertex the
    /// first is looked at, and it must weigh more than 200. If no vertex qualifies, the divisor of
    /// 1 makes the result zero instead of a division by zero.
    /// </summary>
    private static Vector3 MiddleOf(Model? model, string bone)
    {
        var number = model?.Skeleton?.Find(bone) ?? -1;
        var held = from part in model?.Parts ?? []
            from vertex in Enumerable.Range(0, part.Mesh.Vertices.Length)
            where part.Mesh.Skin is { } skin && skin.Bones[vertex * 4] == number && skin.Weights[vertex * 4] > 200
            select part.Mesh.Vertices[vertex];
        return held.Aggregate(Vector3.Zero, (sum, vertex) => sum + vertex) / Math.Max(held.Count(), 1);
    }
}
