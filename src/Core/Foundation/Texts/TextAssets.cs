using System.Diagnostics.CodeAnalysis;

namespace Zendria.Core.Foundation.Texts;

/// <summary>The source of text assets in use; none stands for the folder of shipped assets.</summary>
public static class TextAssets
{
    private static ITextAssets? s_source;

    [AllowNull]
    public static ITextAssets Source
    {
        get => s_source ??= new FolderTextAssets(AssetFolder.Find());
        set => s_source = value;
    }
}
