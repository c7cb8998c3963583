/*
 * Handles a press on a slot and the reminders sent when the app is paused. OnClick acts on the
 * State and CardPack that OnFrame read last: it claims an open pack, starts a closed one or makes
 * the text nod. OnFrame calls NodText, which plays the nod.
 */
using Zendria.Client.Metagame;
using Zendria.Core.Records.Possessions;

namespace Zendria.Client.FrontEnd.Packs;

public sealed partial class CardSlot
{
    // Seconds.
    private const float Nod = 0.3f;

    private float _nodding;

    public void OnClick()
    {
        // Nothing to be done yet: the text says why.
        if (State is CardSlotManager.SlotState.Empty or CardSlotManager.SlotState.Opening) _nodding = Nod;
        // An opening pack gets past this line, but matches no branch below.
        if (Session is not { } session || CardPack is not { } pack) return;
        if (State == CardSlotManager.SlotState.Open)
        {
            PackClaim.Start(pack.CardPackType, answer => session.CardSlots.ClaimCardPack(pack, answer, null), static opened =>
            {
                Log(QAEv.OpenSlotPack, opened);
                PackClaim.OpenTyped(opened);
            });
        }
        else if (State == CardSlotManager.SlotState.Closed && session.CardSlots.OpeningInProgress)
        {
            // Only one pack opens at a time, so this case must be tested before the plain Closed
            // one.
            UIManager.DialogMgr.ShowMessageBox(LocMan.Get("PLAY_ONE_UNLOCK_AT_A_TIME"));
        }
        else if (State == CardSlotManager.SlotState.Closed)
        {
            Log(QAEv.StartUnlockingSlotPack, pack);
            session.CardSlots.StartCardPackUnlocking(pack, null, null);
        }
    }

    private void NodText()
    {
        if (_nodding <= 0) return;
        _nodding = Math.Max(0, _nodding - App.Clock.Delta);
        // Half a sine wave: with 0.15 seconds left the scale is 1.25, and at 0 it is exactly 1
        // again.
        textHead.LocalScale = new Vector3(1 + 0.25f * MathF.Sin(MathF.PI * _nodding / Nod));
    }

    protected override void OnAppPause(bool paused)
    {
        if (!paused || !Object.ActiveInHierarchy) return;
        // Adding the slot's number gives its notification an id of its own; the reminder for a
        // forgotten pack shares one id among the slots.
        if (State == CardSlotManager.SlotState.Opening)
            Remind(NotificationManager.OpenedSlotFirstNotifId + id, OpeningTime - CoreClock.UtcNow, "NOTIFICATION_CARD_PACK_UNLOCKED_", NotificationManager.mediumPriority);
        else if (State == CardSlotManager.SlotState.Open)
            Remind(NotificationManager.forgotCardPackNotifId, TimeSpan.FromMinutes(1), "NOTIFICATION_CARD_PACK_UNLOCKED_REMINDER_", NotificationManager.smallPriority);
    }

    private static void Remind(int id, TimeSpan delay, string text, int priority) =>
        NotificationManager.SendNotification(id, delay, LocMan.Get(text + "TITLE"), LocMan.Get(text + "TEXT"), priority);

    private static void Log(QAEv what, CardPack pack) => Qovlytics.Log(what, new Dictionary<string, object>
    {
        ["packType"] = $"{pack.CardPackType}", ["packOrigin"] = $"{pack.Origin}", ["unlockLengthS"] = (int)(pack.UnlockLengthMs / 1000),
    });
}
