namespace Zendria.Client.FrontEnd.Boot;

public sealed partial class BootPanel
{
    /// <summary>What developers switch on by a file of that name, in the working folder or among the user's files.</summary>
    public enum DebugFlag
    {
        ENABLE_CONSOLE = 0,
        DISABLE_CONSOLE = 1,
        SKIP_SOCIAL = 2,
        ENABLE_SOCIAL = 3,

        /// <summary>Forgets the user and all settings at every start.</summary>
        FORGET_USER = 4,

        SERVER_OVERRIDE_MASTER = 5,
        SERVER_OVERRIDE_STAGING = 6,
        SERVER_OVERRIDE_DEVELOP = 7,
        SERVER_OVERRIDE_LOCAL = 8,

        /// <summary>The server comes from "custom-server.json".</summary>
        SERVER_OVERRIDE_CUSTOM_IP = 9,

        /// <summary>Who isn't known yet fills in the log-in form.</summary>
        OLD_LOGIN = 10,

        NO_TUTORIAL = 11,
        ALLOW_LOGOUT = 12,
        ANALYTICS_DEBUG = 13,
        ANALYTICS_FORCE_ENABLE = 14,
    }
}
