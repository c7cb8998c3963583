namespace Zendria.Gallery.Kits;

/// <summary>The same from behind, for names and numbers.</summary>
internal sealed class BacksPage : FiguresPage
{
    public override string Name => "Kits/Backs";

    protected override float[] Turns => [180, 180, 180, 180];
}
