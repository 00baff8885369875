using static Clankdown.Rules.FTUE_CHECKPOINT_STATES;

namespace Clankdown.Game;

/// <content>Lessons about the buttons of the ring: the meter has to fill first, and each lesson allows one special or one tag.</content>
public sealed partial class FtueController
{
    /// <summary>The lessons of the first fights are given.</summary>
    public bool AreInRing => Globals.IsTutorial && m_FtueCheckPoint == FTUE_CHECKPOINT.CHECKPOINT_0;

    /// <summary>Some lessons last until a section of the meter is full. It may have been full before: the rival's blows fill it too.</summary>
    public void FollowMeter(int fullSections)
    {
        switch (m_FtueCheckPointStates)
        {
            case CHECKPOINT_STATES_6A when fullSections >= 1:
                Pass("Fight_To_SP1", CHECKPOINT_STATES_7);
                break;
            case CHECKPOINT_STATES_8:
                for (int section = 0; section < fullSections; section++)
                    m_FtueIngame?.CloseSp2BtnAnim(section);
                if (fullSections >= 2)
                    Pass("Fight_To_SP2", CHECKPOINT_STATES_9);
                break;
            case CHECKPOINT_STATES_10:
                for (int section = 0; section < fullSections; section++)
                    m_FtueIngame?.CloseSp3BtnAnim(section);
                if (fullSections >= 3)
                    Pass("Fight_To_SP3", CHECKPOINT_STATES_11);
                break;
        }
    }

    /// <summary>Whether the player may ask for this special now, from 0.</summary>
    public bool AllowsSpecial(int special) => m_FtueCheckPointStates switch
    {
        CHECKPOINT_STATES_7 => bInGameStateReady && special == 0,
        CHECKPOINT_STATES_9 => bInGameStateReady && special == 1,
        CHECKPOINT_STATES_11 => special == 2,
        var other => other == CHECKPOINT_MAX,
    };

    /// <summary>A special of the player's begins: the lesson that asked for it is over.</summary>
    public void BeginSpecial()
    {
        switch (m_FtueCheckPointStates)
        {
            case CHECKPOINT_STATES_7:
                LeaveTask(CHECKPOINT_STATES_8);
                break;
            case CHECKPOINT_STATES_9:
                LeaveTask(CHECKPOINT_STATES_10);
                break;
            case CHECKPOINT_STATES_11:
                Pass("Tap_SP3", CHECKPOINT_MAX);
                m_FtueIngame?.CloseDialogWithoutCallback();      // the special's name comes there
                break;
        }
    }

    /// <summary>The same for a tag.</summary>
    public bool AllowsTag()
    {
        if (m_FtueCheckPointStates != CHECKPOINT_STATES_4A)
            return false;

        Pass("Tap_Robot_Icon", CHECKPOINT_STATES_5);
        return true;
    }

    /// <summary>The special has begun, and its name comes where the task stood. The task returns to be ticked off when the event was answered, too.</summary>
    void LeaveTask(FTUE_CHECKPOINT_STATES next)
    {
        m_FtueCheckPointStates = next;
        m_FtueIngame?.CloseDialogWithoutCallback();
        m_FtueIngame?.HideAllAnimTransform();
    }

    void Pass(string step, FTUE_CHECKPOINT_STATES next)
    {
        if (Globals.IsFTUEActive)
            QNPluginsManager.SendAnalyticsEvent("FTUE", step);
        IsReadyToAct = false;
        m_FtueCheckPointStates = next;
        ProcessIngameNextState();
    }
}
