using static Clankdown.Rules.FTUE_CHECKPOINT_STATES;

namespace Clankdown.Game;

/// <content>The lessons about specials and tags. The meter has to fill first, and each lesson allows one special or one tag.</content>
public sealed partial class FtueController
{
    /// <summary>Ends lessons that last until a section of the special meter is full.</summary>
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

    /// <summary>Whether the current lesson allows this special, counted from 0.</summary>
    public bool AllowsSpecial(int special) => m_FtueCheckPointStates switch
    {
        CHECKPOINT_STATES_7 => IsReadyToAct && special == 0,
        CHECKPOINT_STATES_9 => IsReadyToAct && special == 1,
        CHECKPOINT_STATES_11 => special == 2,
        var other => other == CHECKPOINT_MAX,
    };

    /// <summary>Called when the player's special begins. Ends the lesson that has asked for it.</summary>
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
                m_FtueIngame?.CloseDialogWithoutCallback();      // makes room for the special's name
                break;
        }
    }

    /// <summary>Returns whether the current lesson allows a tag. If so, the lesson is passed.</summary>
    public bool AllowsTag()
    {
        if (m_FtueCheckPointStates != CHECKPOINT_STATES_4A)
            return false;

        Pass("Tap_Robot_Icon", CHECKPOINT_STATES_5);
        return true;
    }

    /// <summary>Hides the task, to make room for the special's name. It is shown again, and ticked off, after the quick-time event.</summary>
    void LeaveTask(FTUE_CHECKPOINT_STATES next)
    {
        m_FtueCheckPointStates = next;
        m_FtueIngame?.CloseDialogWithoutCallback();
        m_FtueIngame?.HideAllAnimTransform();
    }

    void Pass(string step, FTUE_CHECKPOINT_STATES next)
    {
        Analytics.Send("FTUE", step);
        IsReadyToAct = false;
        m_FtueCheckPointStates = next;
        ProcessIngameNextState();
    }
}
