using System.Globalization;

namespace Clankdown.Game;

/// <content>
/// The text of an objective. For the ring, nine fields: what to do; with which blows; how often (sign; number); in how many fights (sign; number);
/// what the player's robots have to be; the same of the rivals; how the fight has to end. "Hit;LP;>=;25;=;0;;;Any" are 25 light blows in any fights.
/// For the menu, three: what to do; with what; how often. "Buy;silver;1" is one silver robot.
/// </content>
public sealed partial class QuestTarget
{
    const int MenuFields = 3, RingFields = 9, ProgressParts = 4;

    string? _mistake;

    readonly Quest? _quest;

    /// <summary>Goes on where the player stands. One that cannot be read never counts; the others of its set do.</summary>
    public QuestTarget(Quest? quest)
    {
        if (quest is not { IsValid: true, IsCompleted: false })
            return;
        _quest = quest;
        (sectionId, setId, questId, tag) = (quest.sectionId, quest.setId, quest.questId, quest.tag);
        bSkipPreCheck = quest.categoryId == -1 || IsDaily;
        string[] fields = quest.targetStr.Split(';', StringSplitOptions.TrimEntries);
        if (fields.Length < MenuFields)
            return;

        (actionCount, fightCount) = (Kept(1), Kept(3));
        if (fields.Length < RingFields)
            ReadMenu(fields);
        else
            ReadRing(fields, quest.IsWaitingForClaim);
        if (_mistake != null)
        {
            Log.Error($"{quest.TextId}: \"{quest.targetStr}\" cannot be met: {_mistake}");
            type = QuestType.None;
            return;
        }

        DrawLimits(quest);
        if (type == QuestType.Ingame)
            FollowChange(quest);
        CheckProgress();
        Keep();
        bCompleted |= progress >= 1;
        bIsValid = type == QuestType.Menu;
    }

    /// <summary>Daily tasks may leave their limits to chance: "3:6" is 3, 4 or 5. Once drawn they stay.</summary>
    void DrawLimits(Quest quest)
    {
        if (!IsDaily)
            return;
        string[] kept = quest.progressStr.Split(':');
        if (kept.Length >= ProgressParts)
            (actionCountLimit, fightCountLimit) = (Whole(kept[0]), Whole(kept[2]));
        else
            (actionCountLimit, fightCountLimit) = (Draw("range_1", actionCountLimit), Draw("range_2", fightCountLimit));
        acLimit = Math.Max(0, actionCountLimit);

        int Draw(string range, int written)
        {
            if (quest.extra.GetValueOrDefault(range)?.Split(':') is not [var least, var end, ..])
                return written;
            (int from, int to) = (Whole(least), Whole(end));
            return from < to ? App.Current.Random.Next(from, to) : written;
        }
    }

    /// <summary>A count that the quest remembers: of blows, and of fights.</summary>
    int Kept(int place) =>
        _quest!.progressStr.Split(':') is { Length: >= ProgressParts } parts && place < parts.Length
        && int.TryParse(parts[place], CultureInfo.InvariantCulture, out int count)
            ? Math.Max(0, count) : 0;

    void ReadRing(string[] fields, bool isDue)
    {
        type = QuestType.Ingame;
        string[] what = fields[0].Split(':');
        toDo = Member<ToDo>(what[0]);
        if (AsksForQuickTimes)
            qtePercentage = what.Length > 1 && Number(what[1]) is >= 0 and <= 1 and var share ? share : 1;
        else if (toDo == ToDo.Replay && what.Length > 1)
            (ladderNo, _player.Asked) = (Member<eLadders>(what[1]), Properties.ladderNo);

        ReadActions(fields[1].Split(':'));
        (actionSign, actionCountLimit, fightSign, fightCountLimit) = (Sign(fields[2]), Whole(fields[3]), Sign(fields[4]), Whole(fields[5]));
        ReadSide(fields[6], _player);
        ReadSide(fields[7], _opponent);
        result = Member<Result>(fields[8]);

        if (!isDue && fightCountLimit > 0)
            ForgetBlows();
        FitToDo(isDue, Globals.MAX_PLAYERS_IN_EACH_TEAM);
        bWaitForFightEnd = AsksForAll || toDo == ToDo.Replay || fightCountLimit > 0 || result is Result.Win or Result.Lose;
    }

    /// <summary>One word for many blows, or each of them by its state: "LP1:HP1", also by number.</summary>
    void ReadActions(string[] names)
    {
        action = names.Length > 1 ? Actions.MultipleActions : Member<Actions>(names[0]);
        if (names.Length > 1)
            actions = [.. names.Select(Member<eCharacterState>)];
        else if (action == Actions.SP_All)
            actions = [eCharacterState.SP1, eCharacterState.SP2, eCharacterState.SP3];
        actionsCnt = actions == null ? null : _quest!.Blows is { } blows && blows.Length == actions.Length ? blows : _quest.Blows = new int[actions.Length];
    }

    static void ReadSide(string text, QuestSide side)
    {
        foreach (string word in text.Split(':'))
            if (Utility.ParseEnum<eRobotCardName>(word) is { } robot)
                side.Robot = robot;
            else if (Utility.ParseEnum<eRobotCardTypes>(word) is { } grade)
                side.Grade = grade;
            else if (Utility.ParseEnum<Properties>(word) is { } property)
                side.Asked |= property;
    }

    /// <summary>Some deeds fix what is counted with them. What a task that is due has counted stays.</summary>
    void FitToDo(bool isDue, int rivals)
    {
        if (toDo == ToDo.Tag || AsksForQuickTimes || toDo == ToDo.Block && action is >= Actions.SP and <= Actions.SP_All or Actions.LP_SP or Actions.HP_SP)
            (action, actions, actionsCnt) = (Actions.Any, null, null);
        if (!AsksForAll && toDo != ToDo.Replay)
            return;

        if (!isDue)
            (actionCount, actionCountLimit) = (0, AsksForAll ? rivals : 0);
        actionSign = AsksForAll ? Signs.GreaterThanEqualsTo : Signs.GreaterThan;
        if (toDo == ToDo.Replay)
            fightSign = Signs.GreaterThanEqualsTo;
        result = Result.Win;
    }

    /// <summary>An objective that was changed keeps what is counted while deed and blow are the same.</summary>
    void FollowChange(Quest quest)
    {
        (acLimit, fcLimit) = (LimitOf(actionCountLimit, actionSign), LimitOf(fightCountLimit, fightSign));
        if (AsksForAll || toDo == ToDo.Replay || !IsDaily && result is Result.Win or Result.Lose)
            bIsFormatValid = fcLimit > 1;

        if (quest.majorState == Quest.QuestMajorState.Updated && !quest.IsNotStarted && quest.extra.Remove(nameof(Quest.targetStr), out string? before))
        {
            if (!before.Contains($"{toDo}") || !before.Contains($"{action}"))
            {
                ForgetBlows();
                (fightCount, progress, bCompleted) = (0, 0, false);
            }
            else if ((actionCountLimit >= 1 || fightCountLimit >= 1) && (actionCount >= 1 || fightCount >= 1))
                bCompleted = ValidateActionCount() && (!bWaitForFightEnd || ValidateFightCount());
        }
        else if (quest.IsWaitingForClaim)
            KeepMet();
    }

    /// <summary>Shows the objective as fully met: there may have been fewer rivals than the text asks for.</summary>
    void KeepMet()
    {
        (actionCount, progress) = (acLimit, 1);
        if (actionsCnt != null)
            Array.Fill(actionsCnt, acLimit);
    }

    void ForgetBlows()
    {
        actionCount = 0;
        if (actionsCnt != null)
            Array.Clear(actionsCnt);
    }

    /// <summary>The first count that meets a limit.</summary>
    static int LimitOf(int written, Signs sign) =>
        written < 0 ? 0 : Math.Max(0, sign switch { Signs.GreaterThan => written + 1, Signs.LessThan => written - 1, _ => written });

    void ReadMenu(string[] fields)
    {
        type = QuestType.Menu;
        string[] what = fields[0].Split(':');
        toDo = Member<ToDo>(what[0]);
        _thing = new(toDo);
        if (toDo is ToDo.Unlock_SP or ToDo.Upgrade_SP && what.Length > 1)
            _thing.sp = Member<eSpecialPowerType>($"SP_{what[1].Trim()}");
        if (fields[1].Length > 0)
        {
            _thing.Read(fields[1].Split(':'));
            bIsFormatValid = toDo switch
            {
                ToDo.Levelup or ToDo.Rankup => _thing.robotCard != eRobotCardName.none,
                ToDo.Upgrade_SP => _thing.robotCard != eRobotCardName.none && _thing.sp != eSpecialPowerType.none,
                _ => true,
            };
        }
        actionCountLimit = Whole(fields[2]);
        acLimit = Math.Max(0, actionCountLimit);
        fightCount = 0;
    }

    static Signs Sign(string text) => text switch
    {
        "=" => Signs.EqualsTo,
        ">" => Signs.GreaterThan,
        ">=" => Signs.GreaterThanEqualsTo,
        "<" => Signs.LessThan,
        "<=" => Signs.LessThanEqualsTo,
        _ => Signs.None,
    };

    T Member<T>(string text) where T : struct, Enum =>
        Enum.TryParse(text.Trim(), ignoreCase: true, out T member) && Enum.IsDefined(member) ? member : Fail<T>(text, typeof(T).Name);

    int Whole(string text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : Fail<int>(text, "whole number");

    float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : Fail<float>(text, "number");

    T Fail<T>(string text, string wanted) where T : struct
    {
        _mistake ??= $"\"{text}\" is no {wanted}";
        return default;
    }
}
