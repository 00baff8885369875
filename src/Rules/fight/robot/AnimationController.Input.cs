using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>Applies the player's input to this robot.</content>
public sealed partial class AnimationController
{
    const float TimeToGuard = 0.05f;

    /// <summary>Uses a special, if it can now.</summary>
    public bool PerformSpecialMove(eCharacterState special) => Special.Try(special);

    /// <summary>Takes back the blow that has just begun, so that another one can begin at once. False if it has already landed.</summary>
    internal bool DrawBack()
    {
        if (!BlowGiven.TryStop())
            return false;

        state = prevState;
        return bIsReadyToAct = true;
    }

    /// <summary>Does what the player wants: one thing at a time, as soon as the robot may act.</summary>
    public void PrecessSwipeInputBuffer()
    {
        SwipeInputBuffer input = Fight.Input;
        if (!IsInRing)
            return;         // it is on its way out

        if (input.Special is { } special)
            TakeSpecial(special, input);
        if (Fight.FirstFight is { } lessons)
        {
            lessons.TakeInput();
            return;
        }
        if (!bIsReadyToAct)
            return;

        CustomTreeStructure? blow = input.NextBlow();
        if (input.WantsGuard && !MayFinish(blow))
        {
            input.Drop();
            SetState(UpperBlock, Blend);
        }
        else if (blow != null && input.Special == null && !Fight.IsTagWaiting && MayBegin(blow.ActionType))
        {
            Play(input.TakeBlow());
        }
        else if (state is UpperBlock or UpperBlockReaction && !input.HoldsGuard)
        {
            SetState(Stance, Blend);
        }
    }

    /// <summary>Begins the special that was asked for, as soon as that is possible.</summary>
    void TakeSpecial(int special, SwipeInputBuffer input)
    {
        if (Special.Try(SP1 + 2 * special) || !specialMeter.IsInSpecial || state.IsSpecialReaction())
            input.Special = null;
    }

    /// <summary>Whether the robot finishes its combo before it guards: the combo lands, and its next blow was pressed already.</summary>
    bool MayFinish(CustomTreeStructure? blow) => blow is { ActionType: not (LP1 or HP1) } && state.IsBlow() && Rival.state.IsHitReaction();

    /// <summary>A new combo begins only if the rival has time to guard its first blow. Otherwise combos could be chained for ever.</summary>
    bool MayBegin(eCharacterState blow)
    {
        AnimationController rival = Rival;
        bool isHelpless = rival.state.IsHitReaction() && !rival.state.IsDown() && !rival.bIsReadyToAct;
        if (blow is not (LP1 or HP1) || !isHelpless || rival.animState is not { Speed: > 0 } reaction)
            return true;

        AnimationInfo row = RowOf(blow);
        float untilRivalIsReady = (rival.ReadyTime - reaction.Time) / reaction.Speed;
        float untilBlowLands = row.hitFrameTime / robotConfiguration.SpeedOf(row.SpeedKey);
        return untilRivalIsReady + TimeToGuard < untilBlowLands;
    }
}
