using static Clankdown.Compatibility.OlderTerms;
using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Compatibility;

/// <summary>
/// Counts what is done in fights for tasks with <see cref="OlderTerms"/>: exactly so often, in lost fights, with each of several blows.
/// Deeds and blows that today's tasks know, too, are judged by their <see cref="FightObjective"/>.
/// </summary>
sealed class OlderFightObjective : DailyQuestTarget
{
    readonly SideConditions _player, _opponent;

    /// <summary>If the number is asked of each of several blows: these blows, and how often each was struck.</summary>
    readonly eCharacterState[] _eachOf;
    readonly int[] _countOfEach;

    /// <summary>Whether the running fight can count.</summary>
    bool _canCount;

    /// <summary>How often it has to be done in this fight.</summary>
    Goal _times;

    internal OlderFightObjective(Quest quest, OlderTerms terms) : base(quest, terms)
    {
        _times = terms.OlderTimes;
        _eachOf = _terms.OlderBlows == Attacks.SP_All ? [SP1, SP2, SP3] : _terms.Kinds;
        _countOfEach = quest.Counts is [_, _, .. var saved] && saved.Length == _eachOf.Length ? saved : new int[_eachOf.Length];
        _player = new(terms.Subject);
        _opponent = new(terms.Rivals);
        StartAnew();
    }

    /// <summary>If several kinds of blows are asked for, their counts are added at the end.</summary>
    private protected override int[] Counts => [.. base.Counts, .. _countOfEach];

    /// <summary>Whether all rivals of a fight have to be beaten, however many there are.</summary>
    bool AsksForAll => _terms.ToDo is Deeds.Knock_Down_All or Deeds.Win_Boss_Fight;

    /// <summary>Whether the fight has to end first. Until then the game may be closed.</summary>
    bool WaitsForFightEnd => _terms.OlderFights.Number > 0 || _terms.Result != Results.Any;

    private protected override bool IsCountShown => _terms.Result == Results.Any || _terms.OlderFights.Least > 1;

    /// <summary>Fights, if there have to be several; else blows, or how many kinds of them have come often enough.</summary>
    private protected override (int Done, int Needed) Steps => _terms.OlderFights.Least > 1 ? (FightCount, _terms.OlderFights.Least)
        : _eachOf.Length > 0 && _times.Least > 0 ? (_countOfEach.Count(_times.IsMet), _eachOf.Length)
        : (ActionCount, _times.Least);

    bool IsDoneOftenEnough => _eachOf.Length > 0 ? Array.TrueForAll(_countOfEach, _times.IsMet) : _times.IsMet(ActionCount);

    /// <summary>Whether the fight is at the right place of the career. Only foremen and repeated ladders have one, in the works of the task.</summary>
    bool IsPlaceRight(FightAnalysisData fight)
    {
        if (_terms.ToDo is not (Deeds.Win_Boss_Fight or Deeds.Replay))
            return true;
        if (fight.Place is not { } place || place.Works != _quest.sectionId)
            return false;
        if (_terms.ToDo == Deeds.Win_Boss_Fight)
            return place.EndsWorks;

        bool isLadderRight = _terms.Ladder == null || (int)_terms.Ladder == place.Ladder;
        return isLadderRight && place.EndsLadder;
    }

    bool IsResultRight(FightAnalysisData fight) => _terms.Result switch
    {
        Results.Any => true,
        Results.Win => fight.IsWon,
        _ => fight.End is FightEnd.Lost or FightEnd.TimeUp,
    };

    private protected override void Watch() => _hearing.Add(QuestTarget.HappenedInRing, Hear);

    void Hear(FightAnalysisData fight, RingEvent news)
    {
        if (news.At == RingMoment.Start)
            Prepare(fight);
        else if (_canCount && news.At == RingMoment.End)
            CountFight(fight);
        else if (_canCount && IsAskedFor(news))
            CountDeed(news.Move);
    }

    /// <summary>A fight begins: finds out whether it can count.</summary>
    void Prepare(FightAnalysisData fight)
    {
        _canCount = fight.Chosen.Counts && IsPlaceRight(fight) && _player.CanBeMet(fight.Players) && _opponent.CanBeMet(fight.Opponents);
        if (_canCount && AsksForAll)
            _times = new(Signs.GreaterThanEqualsTo, ActionCountLimit = fight.Opponents.Count);
    }

    void CountDeed(eCharacterState blow)
    {
        int kind = Array.IndexOf(_eachOf, blow);
        if (kind >= 0)
            _countOfEach[kind]++;
        else
            ActionCount++;
        if (IsDoneOftenEnough && !WaitsForFightEnd)
            SetCompleted();
        else
            Save();
    }

    /// <summary>Counts the fight if it was won or lost as required.</summary>
    void CountFight(FightAnalysisData fight)
    {
        _canCount = false;
        if (!WaitsForFightEnd)
            return;

        bool counts = IsDoneOftenEnough && IsResultRight(fight);
        if (counts)
            FightCount++;
        if (counts && _terms.OlderFights.IsMet(FightCount))
        {
            SetCompleted();
            return;
        }
        StartAnew();
        Save();
    }

    /// <summary>What has to be done in one fight begins anew in the next.</summary>
    void StartAnew()
    {
        if (_terms.OlderFights.Number == 0)
            return;

        ActionCount = 0;
        Array.Clear(_countOfEach);
    }

    /// <summary>Whether the task asks for what has happened: the deed, the blow, and both robots.</summary>
    bool IsAskedFor(RingEvent news) =>
        IsDeed(news) && news.Share >= _terms.Share && IsBlowRight(news.Move) && _player.Fits(news.Player) && _opponent.Fits(news.Rival);

    bool IsDeed(RingEvent news) => (_terms.ToDo, news.At) switch
    {
        (Deeds.Replay, RingMoment.KnockedOut) => news.IsPlayers,
        (Deeds.QTE_SP, RingMoment.QuickTime) => true,
        (Deeds.QTE_SP_1_Defence, RingMoment.QuickTime) => !news.IsPlayers && news.Move == SP1,
        (Deeds.QTE_SP_1_Damage, RingMoment.QuickTime) => news.IsPlayers && news.Move == SP1,
        (Deeds.QTE_SP_2_Defence, RingMoment.QuickTime) => !news.IsPlayers && news.Move == SP2,
        (Deeds.QTE_SP_2_Damage, RingMoment.QuickTime) => news.IsPlayers && news.Move == SP2,
        _ => FightObjective.IsDeed(_terms.Deed, news),
    };

    bool IsBlowRight(eCharacterState move) => _terms.OlderBlows switch
    {
        Attacks.LP_HP => move.IsBlow(),
        Attacks.LP_SP => move.IsLight() || move.IsSpecial(),
        Attacks.HP_SP => move.IsHeavy() || move.IsSpecial(),
        Attacks.None or Attacks.MultipleActions => _eachOf.Contains(move),
        _ => FightObjective.IsOneOf(_terms.Blows, move),
    };
}
