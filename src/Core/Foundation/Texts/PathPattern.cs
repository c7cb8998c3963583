using System.Text.RegularExpressions;

namespace Zendria.Core.Foundation.Texts;

/// <summary>Resource paths below a folder; "*" stands for any run of characters, "/" included.</summary>
public static class PathPattern
{
    public static Regex Below(string basePath, string searchPattern)
    {
        var folder = basePath.EndsWith('/') ? basePath : basePath + "/";
        return new Regex("^" + Regex.Escape(folder) + Regex.Escape(searchPattern).Replace(@"\*", ".*") + @"\z");
    }
}
