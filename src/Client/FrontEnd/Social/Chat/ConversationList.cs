/*
 * Fixes the generic list container's entries to chat messages, nothing more.
 */
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records;

namespace Zendria.Client.FrontEnd.Social.Chat;

public sealed class ConversationList : QovListContainer<VorizaChatMessage>;
