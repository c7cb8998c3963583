/*
 * Fixes the generic list to chat messages, for ConversationView to add.
 */
using Zendria.Client.Ui.Lists;
using Zendria.Core.Records.People;

namespace Zendria.Client.FrontEnd.Chat;

public sealed class ConversationList : QovListContainer<VorizaChatMessage>;
