namespace Zendria.Client.MatchNetwork.Client;

// Some opponents are bots that the backend plays. This client decides when they submit.
public abstract partial class GenericNetworkClient
{
    private bool _botInitialized;

    public IServerSideBotBehaviour? BotBehaviour { get; set; }

    /// <summary>Uninitialized when both sides are people.</summary>
    protected UserSide BotSide { get; set; } = UserSide.Uninitialized;

    /// <summary>The bot's submission in this state went through.</summary>
    protected bool BotSynced { get; set; }

    private bool HasBot => BotSide != UserSide.Uninitialized;

    private IServerSideBotBehaviour? Bot => HasBot ? BotBehaviour : null;

    private void UpdateBot()
    {
        if (Bot is not { } bot) return;
        if (!_botInitialized)
        {
            _botInitialized = true;
            bot.Init(this, BotSide);
        }

        bot.Update();
    }

    private void TellBotOfSubmission()
    {
        if (HasBot && BotBehaviour == null && !BotSynced) BotSync();
        Bot?.OnSubmit(State, StateTimeRemaining);
    }
}
