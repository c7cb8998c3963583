using Zendria.Client.Metagame;

namespace Zendria.Client.FrontEnd.Common;

/// <summary>Tells what users do on the screens, and who did it.</summary>
internal static class UserReports
{
    public static void Log(QAEv what, string key, string value) => Qovlytics.Log(what, SignedReport.By(IUserSession.Current, (key, value)));
}
