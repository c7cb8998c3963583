/*
 * Puts RegisterPanel in the gallery with nothing prepared or played.
 */
using Zendria.Client.FrontEnd.Accounts;

namespace Zendria.Gallery.Screens.Start;

internal sealed class RegisterPage : ScreenPage<RegisterPanel>;
