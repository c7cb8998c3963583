/*
 * Shows a RewardStage with either the trophy or the card bag on it, chosen by environment
 * variables. Build only adds a Shower, which sets up the stage in its first frame, when it can
 * reach the scene through its own object.
 */
using Zendria.Client.FrontEnd.Entry.Rewards;
using Zendria.Core.Records;
using Zendria.Engine.Graphics3D;

namespace Zendria.Gallery.Scenes.World;

/// <summary>Temporary.</summary>
internal sealed class PrizesPage : IGalleryScene
{
    public string Name => "World/Prizes";

    public void Build(Scene scene) => scene.Add("P").AddComponent<Shower>();

    private sealed class Shower : Component
    {
        private RewardStage? _stage;
        protected override void OnFirstFrame()
        {
            _stage = new RewardStage(Object.Scene);
            _stage.Root.SetActive(true);
            _stage.Camera.Enabled = true;
            _stage.Back.Material.SetColor("_RemapR", new Color(49/255f, 77/255f, 121/255f));
            _stage.Back.Material.SetColor("_RemapG", new Color(0, 149/255f, 1));
            // PRIZE=cup keeps the trophy. Any other value must be the exact name of a
            // CardPackType, since Enum.Parse throws on an unknown one; without the variable the
            // bag is Regular.
            var t = Environment.GetEnvironmentVariable("PRIZE");
            if (t == "cup") { _stage.Bag.Object.SetActive(false); _stage.Trophy.WearMetal(Color.Hex(0xFFC93C)); }
            else { _stage.Trophy.Object.SetActive(false); _stage.Bag.WearCloth(Enum.Parse<CardPackType>(t ?? "Regular")); }
            // OPEN counts by being set, whatever its value. One of the two prizes was switched off
            // above, so the trigger reaches only the one that is left.
            if (Environment.GetEnvironmentVariable("OPEN") is not null) foreach (var a in new[] { _stage.Bag, _stage.Trophy }) if (a.Object.ActiveInHierarchy) a.Animator.SetTrigger(Animator.ParameterId("Open"));
        }
    }
}
