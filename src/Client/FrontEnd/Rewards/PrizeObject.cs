using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Rewards;

/// <summary>The bag or the cup on its stand. It waits until it is told to open.</summary>
public sealed class PrizeObject : Component
{
    private const string Opening = "Open";

    private static readonly int s_open = Animator.ParameterId(Opening);
    private static readonly AnimatorController s_controller = MakeController();
    private static readonly Color s_ink = Theme.Colors.Ink;

    public Animator Animator { get => Need(field); private set; }

    public static PrizeObject Add(SceneObject stage, string model)
    {
        var prize = stage.AddChild(model);
        var shown = Need(DataWrangler.GetModel($"Models/Rewards/{model}")).Instantiate(prize);
        // Models face the way in which they look, and this one looks at the viewer.
        shown.Transform.LocalAngles = new Vector3(0, 180, 0);
        foreach (var part in shown.GetComponentsInChildren<SkinnedMeshRenderer>()) Outline(part.Material);
        return prize.AddComponent<PrizeObject>(added =>
        {
            added.Animator = Need(shown.GetComponent<Animator>());
            added.Animator.Controller = s_controller;
        });
    }

    /// <summary>Light that shows cloth and metal at their best.</summary>
    public static void Light(SceneObject stage) =>
        stage.AddComponent<SceneLight>(static light => (light.Direction, light.Sun) = (new(-0.35f, 0.7f, -0.75f), new(0.62f, 0.56f, 0.48f)));

    /// <summary>Its top has come off. On a slow machine that takes longer than it should.</summary>
    public bool IsOpen => Animator.State?.Name == Opening && Animator.Phase > 0.38f;

    public void Open() => Animator.SetTrigger(s_open);

    public void WearCloth(CardPackType type)
    {
        var cloth = BagCloth.Of(type);
        Part("Cloth").MainTexture = cloth.Picture;
        Part("Bow").Color = cloth.Bow;
    }

    /// <param name="metal">The colour of cup and lid.</param>
    public void WearMetal(Color metal)
    {
        foreach (var part in (ReadOnlySpan<string>)["Cup", "Lid", "Star"])
        {
            Part(part).Color = part == "Star" ? Theme.Colors.Snow : metal;
            Part(part).SetFloat("_Metal", 0.85f);
        }
        // Metal takes a darker line of its own kind, as strong as that of the cards before it: a blue one would cut it out of its picture.
        foreach (var part in Object.GetComponentsInChildren<SkinnedMeshRenderer>(includeInactive: true))
        {
            part.Material.SetColor("_RimColor", Color.Lerp(metal, s_ink, 0.86f));
            part.Material.SetFloat("_Bold", 0.8f);
        }
        Part("Base").Color = Theme.Colors.Night;
    }

    private Material Part(string name) => Object.GetComponentsInChildren<SkinnedMeshRenderer>(includeInactive: true).First(part => part.Object.Name == name).Material;

    private static void Outline(Material material)
    {
        material.SetFloat("_Gloss", 0.35f);
        material.SetFloat("_RimFactor", 1);
        material.SetColor("_RimColor", s_ink);
    }

    private static AnimatorController MakeController()
    {
        var controller = new AnimatorController("Prize").Add(AnimatorParameterKind.Trigger, Opening);
        var (waits, opens) = (controller.AddState("Wait", Motion.Loop("Wait")), controller.AddState(Opening, Motion.Once(Opening)));
        waits.To(opens, 0.08f).When(Opening);
        return controller;
    }
}
