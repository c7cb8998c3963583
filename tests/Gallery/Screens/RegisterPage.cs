/*
 * Shows the registration panel using only what ScreenPage provides.
 */
using Zendria.Client.FrontEnd.Entry.Accounts;

namespace Zendria.Gallery.Screens;

internal sealed class RegisterPage : ScreenPage<RegisterPanel>;
