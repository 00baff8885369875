namespace Clankdown.Rules;

/// <content>
/// The text of an objective for the ring has nine fields: deed; blows; how often (sign; number); in how many fights (sign; number);
/// conditions for the player's robots; conditions for the rivals; result of the fight. "Hit;LP;>=;25;=;0;;;Any" are 25 light blows in any fights.
/// </content>
public sealed partial class RingTask
{
    internal RingTask(Quest quest, ObjectiveText text) : base(quest)
    {
        bool isDue = quest.IsWaitingForClaim;
        string[] what = text.Parts(0);
        toDo = text.Deed;
        _deed = DeedOf(toDo);
        if (AsksForQuickTimes)
        {
            float share = what.Length > 1 ? text.Number(what[1]) : 1;
            qtePercentage = share is >= 0 and <= 1 ? share : 1;
        }
        else if (toDo == ToDo.Replay && what.Length > 1)
        {
            ladderNo = text.Member<eLadders>(what[1]);
            _player.Asked = Properties.ladderNo;
        }

        ReadActions(text);
        actionSign = Sign(text[2]);
        ActionCountLimit = text.Whole(3);
        fightSign = Sign(text[4]);
        FightCountLimit = text.Whole(5);
        ReadSide(text.Parts(6), _player);
        ReadSide(text.Parts(7), _opponent);
        result = text.Member<Result>(text[8]);

        if (!isDue && FightCountLimit > 0)
            ForgetBlows();
        FitToDo(isDue, Garage.TeamSize);
        bWaitForFightEnd = AsksForAll || toDo == ToDo.Replay || FightCountLimit > 0 || result is Result.Win or Result.Lose;
    }

    /// <summary>One word for many blows, or a list of states: "LP1:HP1", also by number.</summary>
    void ReadActions(ObjectiveText text)
    {
        string[] names = text.Parts(1);
        action = names.Length > 1 ? Actions.MultipleActions : text.Member<Actions>(names[0]);
        if (names.Length > 1)
            actions = [.. names.Select(text.Member<eCharacterState>)];
        else if (action == Actions.SP_All)
            actions = [eCharacterState.SP1, eCharacterState.SP2, eCharacterState.SP3];
        actionsCnt = actions == null ? null
            : Kept?[ProgressParts..] is { } blows && blows.Length == actions.Length ? blows : new int[actions.Length];
    }

    static void ReadSide(string[] words, QuestSide side)
    {
        foreach (string word in words)
            if (Utility.ParseEnum<eRobotCardName>(word) is { } robot)
                side.Robot = robot;
            else if (Utility.ParseEnum<eRobotCardTypes>(word) is { } grade)
                side.Grade = grade;
            else if (Utility.ParseEnum<Properties>(word) is { } property)
                side.Asked |= property;
    }

    /// <summary>Some deeds determine what is counted with them. The counts of a task that is due stay.</summary>
    void FitToDo(bool isDue, int rivals)
    {
        if (toDo == ToDo.Tag || AsksForQuickTimes || toDo == ToDo.Block && action is >= Actions.SP and <= Actions.SP_All or Actions.LP_SP or Actions.HP_SP)
        {
            action = Actions.Any;
            actions = null;
            actionsCnt = null;
        }
        if (!AsksForAll && toDo != ToDo.Replay)
            return;

        if (!isDue)
            (ActionCount, ActionCountLimit) = (0, AsksForAll ? rivals : 0);
        actionSign = AsksForAll ? Signs.GreaterThanEqualsTo : Signs.GreaterThan;
        if (toDo == ToDo.Replay)
            fightSign = Signs.GreaterThanEqualsTo;
        result = Result.Win;
    }

    /// <summary>An objective that was changed keeps its counts as long as deed and blow are the same.</summary>
    private protected override void FollowChange()
    {
        (acLimit, fcLimit) = (LimitOf(ActionCountLimit, actionSign), LimitOf(FightCountLimit, fightSign));
        if (AsksForAll || toDo == ToDo.Replay || !IsDaily && result is Result.Win or Result.Lose)
            bIsFormatValid = fcLimit > 1;

        if (_quest.majorState == Quest.QuestMajorState.Updated && !_quest.IsNotStarted && _quest.extra.Remove(nameof(Quest.targetStr), out string? before))
        {
            if (!before.Contains($"{toDo}") || !before.Contains($"{action}"))
            {
                ForgetBlows();
                FightCount = 0;
                Progress = 0;
                IsCompleted = false;
            }
            else if ((ActionCountLimit >= 1 || FightCountLimit >= 1) && (ActionCount >= 1 || FightCount >= 1))
                IsCompleted = ValidateActionCount() && (!bWaitForFightEnd || ValidateFightCount());
        }
        else if (_quest.IsWaitingForClaim)
            KeepMet();
    }

    /// <summary>Shows the objective as fully met: there may have been fewer rivals than the text asks for.</summary>
    void KeepMet()
    {
        (ActionCount, Progress) = (acLimit, 1);
        if (actionsCnt != null)
            Array.Fill(actionsCnt, acLimit);
    }

    void ForgetBlows()
    {
        ActionCount = 0;
        if (actionsCnt != null)
            Array.Clear(actionsCnt);
    }

    /// <summary>The lowest count that meets a limit.</summary>
    static int LimitOf(int written, Signs sign) =>
        written < 0 ? 0 : Math.Max(0, sign switch { Signs.GreaterThan => written + 1, Signs.LessThan => written - 1, _ => written });

    static Signs Sign(string text) => text switch
    {
        "=" => Signs.EqualsTo,
        ">" => Signs.GreaterThan,
        ">=" => Signs.GreaterThanEqualsTo,
        "<" => Signs.LessThan,
        "<=" => Signs.LessThanEqualsTo,
        _ => Signs.None,
    };
}
