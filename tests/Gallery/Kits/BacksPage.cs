namespace Zendria.Gallery.Kits;

/// <summary>The same from behind, for names and numbers.</summary>
internal sealed class BacksPage : FiguresPage
{
    public override string Name => "Kits/Backs";

    protected override float Start => 0;

    protected override float Spin => 0;
}
