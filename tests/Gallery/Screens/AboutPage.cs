/*
 * Shows AboutPanel through ScreenPage, with nothing of its own added.
 */
using Zendria.Client.FrontEnd.Social.Options;

namespace Zendria.Gallery.Screens;

internal sealed class AboutPage : ScreenPage<AboutPanel>;
