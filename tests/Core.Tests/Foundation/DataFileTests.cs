/*
 * Runs the data file helpers of Util against real files in a temporary folder, which the
 * constructor fills and installs as the static text source and Dispose removes again.
 */
namespace Zendria.Core.Tests.Foundation;

public sealed class DataFileTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    public DataFileTests()
    {
        foreach (var file in new[] { "Data/rules.json", "Data/sets/a.json", "Data/sets/deep/b.json", "Data/sets/c.txt" })
        {
            var path = Path.Combine(_folder.FullName, file);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            // Each file contains its own relative path, so a loaded text reveals which file was
            // read.
            File.WriteAllText(path, file);
        }
        TextAssets.Source = new FolderTextAssets(_folder.FullName);
    }

    public void Dispose()
    {
        TextAssets.Source = null;
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void Finds_shipped_texts_by_path_and_pattern()
    {
        Assert.Equal("Data/rules.json", Util.loadDataAsset("Data/rules.json"));
        Assert.Equal("", Util.loadDataAsset("Data/missing.json"));
        // Subfolders are searched too, and results lose their extension.
        Assert.Equal(["Data/sets/a", "Data/sets/deep/b"], Util.indexDataFiles("Data/sets/", "*.json"));
        Assert.Equal(["a", "b"], Util.loadAllDataFiles("Data/sets", "*.json").Keys);
    }
}
