namespace Zendria.Client.Ui;

public sealed partial class UIManager
{
    private const string BuildInfoAsset = "build-info";

    private static readonly Lazy<BuildInfo> s_build = new(ReadBuildInfo);

    public static string Platform => s_build.Value.Platform;

    public static long BuildID => s_build.Value.BuildID;

    public static string Branch => s_build.Value.Branch;

    private static BuildInfo ReadBuildInfo()
    {
        var build = BuildInfo.Parse(TextAssets.Source.Find(BuildInfoAsset)?.Text);
        if (build != BuildInfo.Unknown)
            EngineLog.Info($"Build info : ID = {build.BuildID}, Platform = {build.Platform}, Branch = {build.Branch}");
        return build;
    }
}
