/*
 * Lets handlers be attached with += although the listeners are kept elsewhere. The properties
 * return a ref to the delegate field itself, so += reads the field, combines and writes the result
 * back in place. Some refs lead to the Listeners of a signal, others to a field of a watcher or of
 * a state object held by App. Since the field is open to callers, a plain = replaces the handlers
 * already there, and the delegate may be null, so raising it needs a null check.
 */
namespace Clankdown.Compatibility;

/// <summary>Older names for events. Unlike a signal of today, each is a delegate: <c>QTEventManager.OnQTEStarted += ShowEvent</c>.</summary>
public static class EventNames
{
    extension(Achievement)
    {
        public static ref Action<ACHIEVEMENTS>? missionAccomplished => ref Achievement.Accomplished.Listeners;
        public static ref Action<ACHIEVEMENTS>? achievementUpdated => ref Achievement.Updated.Listeners;
        // No event, but a call that writes a line to Analytics. Levels come in counted from 0 and
        // are written from 1: curlvl 0 gives id_LEVEL_1.
        public static void AchievementUnlocked(string id, int curlvl) => Analytics.Write("Story", "reach", "achievement", $"{id}_LEVEL_{curlvl + 1}");
    }

    extension(AchievementPanel)
    {
        public static ref Action? CbAchievementCompleted => ref AchievementPanel.Completed.Listeners;
    }

    extension(Buff)
    {
        public static ref Action<Buff>? OnBuffStateChangedEvent => ref BuffWatcher.Instance.StateChanged;
    }

    extension(EditBuffDropItemCard)
    {
        public static ref Action<eBuffs>? buffValueChanged => ref BuffChoice.CountChanged.Listeners;
    }

    extension(HandAnimation)
    {
        public static ref Action<string>? AnimationOver => ref HandAnimation.Ended.Listeners;
    }

    extension(InAppPurchase)
    {
        public static ref Action<string>? purchaseFailed => ref App.State<PurchaseEvents>().Failed;
    }

    extension(PopUpController)
    {
        // Opening has its listeners in PopUpCallback, apart from the two signals of
        // PopUpController below.
        public static ref Action<ButtonMode>? PopUpOnScreen => ref App.State<PopUpCallback>().Opened;
        public static ref Action<PopUpController.ButtonType, int>? PopUpButtonPressed => ref PopUpController.ButtonPressed.Listeners;
        public static ref Action? PopUpDismiss => ref PopUpController.Closed.Listeners;
    }

    extension(QNPushNotification)
    {
        public static ref Action<PushNotificationData[]>? onNotificationOpened => ref QNPushNotification.Opened.Listeners;
    }

    extension(QTEventManager)
    {
        // These three are fields of the one QuickTimeWatcher, so reading them also asks for its
        // Instance.
        public static ref Action<string>? OnQTEStarted => ref QuickTimeWatcher.Instance.Started;
        public static ref Action<string>? OnQTEStopped => ref QuickTimeWatcher.Instance.Stopped;
        public static ref Action<string>? OnFirstInputReceived => ref QuickTimeWatcher.Instance.FirstInput;
    }

    extension(QuestTarget)
    {
        public static ref Action<eRobotCardName, int>? OnRobotLevelUpEvent => ref QuestTarget.RobotLevelUp.Listeners;
        public static ref Action<eRobotCardName, eRobotCardName, eRobotCardName>? OnRobotsEquippedEvent => ref QuestTarget.RobotsEquipped.Listeners;
    }

    extension(RobotCardHandler)
    {
        public static ref Action<eRobotCardName, eCardType>? OnRobotCardPressed => ref RobotCardHandler.Pressed.Listeners;
    }

    extension(SpecialPowerMeter)
    {
        public static ref Action<SpecialPowerMeter.SP_LEVEL>? OnLevelChanged => ref SpecialPowerMeter.LevelChanged.Listeners;
    }

    extension(TypeEffect)
    {
        public static ref Action? TextFinished => ref TypeEffect.Finished.Listeners;
    }
}
