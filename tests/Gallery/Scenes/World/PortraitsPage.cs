/*
 * Lays out eight portraits, each rendered live by its own camera into a texture and shown on one
 * canvas. Build places a player for each number, Photograph points a camera at the same spot and
 * returns its texture, and Show puts that texture into the grid. The four bodies come round twice,
 * first close up and then from further off.
 */
using System.Numerics;
using Zendria.Engine.Graphics;
using Zendria.Engine.Graphics3D;
using Zendria.Engine.Scenes;
using Zendria.Engine.Ui;
using Zendria.Gallery.Shell;

namespace Zendria.Gallery.Scenes.World;

/// <summary>Pictures of players, taken by cameras of their own and shown by the interface.</summary>
internal sealed class PortraitsPage : IGalleryScene
{
    private const int Size = 640;
    private static readonly string[] Bodies = [SampleTeams.Attacker, SampleTeams.Defender, SampleTeams.Midfielder, SampleTeams.Keeper];

    public string Name => "World/Portraits";

    public void Build(Scene scene)
    {
        var canvas = scene.AddRect("Interface");
        canvas.AddComponent<Canvas>();
        var teams = new SampleTeams(scene);
        for (var i = 0; i < 8; i++)
        {
            // Far enough apart that no camera sees its neighbour's player.
            var place = new Vector3(i * 20, 0, 0);
            // Shirt numbers run from 1 to 8, and players with an even index wear stripes.
            var kit = SampleKit.Paint(Color.Hex(0x2A78F0), Color.Hex(0xFFD447), i + 1, striped: i % 2 == 0);
            // The angle runs through 165, 180 and 195 degrees, so neighbours face slightly
            // different ways.
            teams.Add(Bodies[i % 4], i + 1, place, 180 - 15 + i % 3 * 15, kit, small: false);
            Show(canvas, i, Photograph(scene, place, close: i < 4));
        }
    }

    private static CameraTexture Photograph(Scene scene, Vector3 place, bool close)
    {
        var picture = new CameraTexture(Size, Size);
        var camera = SampleCamera.Add(scene, place + new Vector3(0, close ? 0.86f : 0.6f, 0), pitch: 6, distance: 5, fieldOfView: close ? 9.5f : 16);
        (camera.Target, camera.Background, camera.Far) = (picture, Color.Clear, 15);
        return picture;
    }

    private static void Show(SceneObject canvas, int number, Texture picture)
    {
        var image = canvas.AddChild("Portrait");
        image.Rect.AnchorMin = image.Rect.AnchorMax = new Vector2(0.5f, 0.5f);
        image.Rect.SizeDelta = new Vector2(320, 320);
        // Two columns at x -165 and 165, four rows from y 480 down to -480. Number 5 lands in the
        // right column of the third row, at (165, -160).
        image.Rect.AnchoredPosition = new Vector2(number % 2 * 330 - 165, 480 - number / 2 * 320);
        image.AddComponent<RawImage>(raw => raw.Texture = picture);
    }
}
