using System.Diagnostics.CodeAnalysis;

namespace Zendria.Core.Foundation;

/// <summary>The source of text assets in use; none stands for the folder of shipped assets.</summary>
public static class TextAssets
{
    private static ITextAssets? _source;

    [AllowNull]
    public static ITextAssets Source
    {
        get => _source ??= new FolderTextAssets(AssetFolder.Find());
        set => _source = value;
    }
}
