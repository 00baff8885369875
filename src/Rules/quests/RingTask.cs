namespace Clankdown.Rules;

/// <summary>A task of the ring: counts blows, knock-outs and tags between the two robots there, and fights with the required result.</summary>
public sealed partial class RingTask : QuestTarget
{
    // what it asks
    readonly Deed? _deed;
    Actions action;
    Signs actionSign, fightSign;
    Result result;
    eCharacterState[]? actions;
    float qtePercentage;
    eLadders ladderNo = eLadders.INVALID_INDEX;
    readonly QuestSide _player = new(), _opponent = new();

    /// <summary>One count for each of <see cref="actions"/>.</summary>
    int[]? actionsCnt;

    /// <summary>Whether the fight has to end as required. Until then the game may be closed.</summary>
    bool bWaitForFightEnd;

    /// <summary>If several kinds of blows are asked for, their counts are added at the end.</summary>
    public override string ProgressStr => actionsCnt == null ? base.ProgressStr : string.Join(':', ProgressData.Concat(actionsCnt));

    static FightAnalysisData Fight => FightAnalysisData.Instance;

    /// <summary>Whether it is met at the end of a fight against a whole team.</summary>
    bool AsksForAll => toDo is ToDo.Knock_Down_All or ToDo.Win_Boss_Fight;

    bool AsksForQuickTimes => _deed?.At == Moment.QuickTime;

    /// <summary>Counts fights if there have to be several; else blows, or how many kinds of them have come often enough.</summary>
    private protected override (int Done, int Needed) Count => fcLimit > 1 ? (FightCount, fcLimit)
        : actionsCnt is { } kinds ? (kinds.Count(IsEnough), kinds.Length)
        : (ActionCount, acLimit);

    void AddCallBacks()
    {
        _hearing.Add(() => ref OnFightEndEvent, OnFightEnd);
        switch (_deed?.At)
        {
            case Moment.Blow:
                _hearing.Add(() => ref OnReactionSetStateEvent, OnHappening);
                break;
            case Moment.KnockOut:
                _hearing.Add(() => ref OnKnockDownEvent, OnHappening);
                break;
            case Moment.Tag:
                _hearing.Add(() => ref OnTagInEvent, OnHappening);
                break;
            case Moment.QuickTime:
                _hearing.Add(() => ref OnQTEStoppedEvent, OnQTEStopped);
                break;
        }
    }

    /// <summary>Whether the current fight can count: foremen and last fights of ladders only count in the list's own tier, everything else anywhere.</summary>
    bool IsPlaceRight => toDo is not (ToDo.Win_Boss_Fight or ToDo.Replay)
        || NextFight.Now.Mode == eGameModes.LADDER && Career.Playing.Works == _quest.sectionId
            && (toDo == ToDo.Win_Boss_Fight ? Career.Playing.EndsWorks : Career.Playing.EndsLadder);

    /// <summary>A fight begins: finds out whether the objective can count in it.</summary>
    internal void Prepare(List<RobotFightAnalysis> players, List<RobotFightAnalysis> opponents)
    {
        RemoveCallBacks();
        bool canPlayers = _player.Check(players, isPlayer: true, ladderNo);
        bool canOpponents = _opponent.Check(opponents, isPlayer: false, ladderNo);
        if (!IsPlaceRight || !canPlayers || !canOpponents)
            return;

        AddCallBacks();
        if (AsksForAll)
            acLimit = ActionCountLimit = opponents.Count;
    }

    void OnHappening(int player, int opponent, eCharacterState playerState, eCharacterState opponentState) =>
        UpdateProgress(Fight.m_objUserRobotAnalysisData[player], Fight.m_objOpponentRobotAnalysisData[opponent], playerState, opponentState);

    void OnQTEStopped(int player, int opponent, float share)
    {
        (RobotFightAnalysis own, RobotFightAnalysis rival) = (Fight.m_objUserRobotAnalysisData[player], Fight.m_objOpponentRobotAnalysisData[opponent]);
        if (share >= qtePercentage)
            UpdateProgress(own, rival, own.State, rival.State);
    }

    /// <summary>Something has happened between the two robots in the ring.</summary>
    public void UpdateProgress(RobotFightAnalysis player, RobotFightAnalysis opponent, eCharacterState playerState, eCharacterState opponentState)
    {
        if (_deed is not { } deed)
            return;

        (eCharacterState actor, eCharacterState reactor) = deed.IsRivals ? (opponentState, playerState) : (playerState, opponentState);
        if (!deed.IsDone(new(playerState, player.IsBeaten), new(opponentState, opponent.IsBeaten))
            || !ValidateAction(actor, reactor) || !_player.Fits(player) || !_opponent.Fits(opponent))
            return;

        int kind = actions == null ? -1 : Array.IndexOf(actions, actor);
        if (kind >= 0)
            actionsCnt![kind]++;
        else
            ActionCount++;
        if (!bWaitForFightEnd && ValidateActionCount())
            SetCompleted();
        else
            Keep();
    }

    /// <summary>Whether it was one of the blows that count. A special is also recognised by the other's reaction.</summary>
    bool ValidateAction(eCharacterState actor, eCharacterState reactor)
    {
        bool isSpecial = actor.IsSpecial() || reactor.IsSpecialReaction();
        return action == Actions.Any || action != Actions.None && actor != eCharacterState.None && action switch
        {
            Actions.LP => actor.IsLight(),
            Actions.HP => actor.IsHeavy(),
            Actions.LP_HP => actor.IsBlow(),
            Actions.LP_Combo => actor == eCharacterState.LP4,
            Actions.HP_Combo => actor == eCharacterState.HP3,
            Actions.LP_HP_Combo => actor is eCharacterState.LP4 or eCharacterState.HP3,
            Actions.SP => isSpecial,
            Actions.SP_1 => actor == eCharacterState.SP1 || reactor == eCharacterState.SP1Reaction,
            Actions.SP_2 => actor == eCharacterState.SP2 || reactor == eCharacterState.SP2Reaction,
            Actions.SP_3 => actor == eCharacterState.SP3 || reactor == eCharacterState.SP3Reaction,
            Actions.LP_SP => actor.IsLight() || isSpecial,
            Actions.HP_SP => actor.IsHeavy() || isSpecial,
            _ => actions?.Contains(actor) == true,
        };
    }

    /// <summary>Counts the fight if it was won or lost as required, then waits for the next one.</summary>
    void OnFightEnd(int player, int opponent, Result fightResult)
    {
        RemoveCallBacks();
        if (!bWaitForFightEnd)
            return;

        bool counts = ValidateFightResult(fightResult) && ValidateActionCount();
        if (counts)
            FightCount++;
        if (counts && ValidateFightCount())
        {
            SetCompleted();
            return;
        }
        if (FightCountLimit > 0)
            ForgetBlows();
        Keep();
    }

    bool ValidateFightResult(Result fightResult) => result == Result.Any || result == fightResult && result != Result.None;

    bool ValidateActionCount() => actionsCnt is { } kinds ? Array.TrueForAll(kinds, IsEnough) : IsEnough(ActionCount);

    bool IsEnough(int count) => Meets(count, actionSign, ActionCountLimit);

    bool ValidateFightCount() => Meets(FightCount, fightSign, FightCountLimit);

    static bool Meets(int count, Signs sign, int limit) => sign switch
    {
        Signs.EqualsTo => count == limit,
        Signs.GreaterThan => count > limit,
        Signs.GreaterThanEqualsTo => count >= limit,
        Signs.LessThan => count < limit,
        Signs.LessThanEqualsTo => count <= limit,
        _ => false,
    };
}
