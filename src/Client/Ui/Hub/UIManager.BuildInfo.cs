/*
 * Passes on the platform, number and branch of the running build from BuildInfo.Current.
 */
namespace Zendria.Client.Ui;

public sealed partial class UIManager
{
    public static string Platform => BuildInfo.Current.Platform;

    public static long BuildID => BuildInfo.Current.BuildID;

    public static string Branch => BuildInfo.Current.Branch;
}
