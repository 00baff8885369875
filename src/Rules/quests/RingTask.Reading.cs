namespace Clankdown.Rules;

/// <content>
/// The text of an objective for the ring has nine fields: deed; blows; how often (sign; number); in how many fights (sign; number);
/// conditions for the player's robots; conditions for the rivals; result of the fight. "Hit;LP;>=;25;=;0;;;Any" are 25 light blows in any fights.
/// </content>
public sealed partial class RingTask
{
    internal RingTask(Quest quest, ObjectiveText text) : base(quest)
    {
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

        if (AsksForAll || toDo == ToDo.Replay)
        {
            (actionSign, ActionCountLimit) = AsksForAll ? (Signs.GreaterThanEqualsTo, Garage.TeamSize) : (Signs.GreaterThan, 0);
            (fightSign, result) = (Signs.GreaterThanEqualsTo, Result.Win);
        }
        (acLimit, fcLimit) = (LimitOf(ActionCountLimit, actionSign), LimitOf(FightCountLimit, fightSign));
        bWaitForFightEnd = FightCountLimit > 0 || result is Result.Win or Result.Lose;
        bIsFormatValid = result == Result.Any || fcLimit > 1;
        if (FightCountLimit > 0)
            ForgetBlows();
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
