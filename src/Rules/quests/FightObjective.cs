using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>Counts what is done in fights: 25 light blows, for example.</summary>
public sealed class FightObjective : QuestTarget
{
    readonly SideConditions _player, _opponent;

    /// <summary>How often each special was used, if all three are asked for; else empty.</summary>
    readonly int[] _countOfEach;

    /// <summary>Whether the running fight can count.</summary>
    bool _canCount;

    internal FightObjective(Quest quest) : base(quest)
    {
        int kinds = AsksForEach ? StateGroups.Specials.Count : 0;
        _countOfEach = quest.Counts is [_, _, .. var saved] && saved.Length == kinds ? saved : new int[kinds];
        _player = new(Terms.Subject);
        _opponent = new(Terms.Rivals);
        StartAnew();
    }

    /// <summary>The counts of the three specials are added at the end.</summary>
    private protected override int[] Counts => [.. base.Counts, .. _countOfEach];

    bool AsksForEach => Terms.Blows == Actions.SP_All;

    /// <summary>Whether all rivals of a fight have to be beaten, however many there are.</summary>
    bool AsksForAll => Terms.Deed is ToDo.Knock_Down_All or ToDo.Win_Boss_Fight;

    private protected override bool IsCountShown => FightCountLimit != 1;

    /// <summary>Fights, if there have to be several; else blows, or how many of the specials were used often enough.</summary>
    private protected override (int Done, int Needed) Steps => FightCountLimit > 1 ? (FightCount, FightCountLimit)
        : AsksForEach ? (_countOfEach.Count(IsOftenEnough), _countOfEach.Length)
        : (ActionCount, ActionCountLimit);

    /// <summary>If fights have to be won, those count, and each is counted at its end.</summary>
    private protected override bool IsMet => FightCountLimit > 0 ? FightCount >= FightCountLimit : IsDoneOftenEnough;

    bool IsDoneOftenEnough => AsksForEach ? Array.TrueForAll(_countOfEach, IsOftenEnough) : IsOftenEnough(ActionCount);

    bool IsOftenEnough(int count) => ActionCountLimit == 0 ? count == 0 : count >= ActionCountLimit;

    /// <summary>Whether the fight is at the right place of the career. Only foremen have one, in the works of the task.</summary>
    bool IsPlaceRight(FightAnalysisData fight) =>
        Terms.Deed != ToDo.Win_Boss_Fight || fight.Place is { EndsWorks: true } place && place.Works == Quest.sectionId;

    private protected override void Watch() => _hearing.Add(HappenedInRing, Hear);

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
            ActionCountLimit = fight.Opponents.Count;
    }

    void CountDeed(eCharacterState blow)
    {
        if (AsksForEach)
            _countOfEach[blow.SpecialIndex()]++;
        else
            ActionCount++;
        Save();
    }

    /// <summary>Counts the fight if it was won, and if enough was done in it.</summary>
    void CountFight(FightAnalysisData fight)
    {
        _canCount = false;
        if (FightCountLimit == 0)
            return;

        if (fight.IsWon && IsDoneOftenEnough)
            FightCount++;
        StartAnew();
        Save();
    }

    /// <summary>What has to be done in one fight begins anew in the next.</summary>
    void StartAnew()
    {
        if (FightCountLimit == 0)
            return;

        ActionCount = 0;
        Array.Clear(_countOfEach);
    }

    /// <summary>Whether the task asks for what has happened: the deed, the blow, and both robots.</summary>
    bool IsAskedFor(RingEvent news) =>
        IsDeed(Terms.Deed, news) && IsOneOf(Terms.Blows, news.Move) && news.Share >= Terms.Share && _player.Fits(news.Player) && _opponent.Fits(news.Rival);

    /// <summary>What the words of the column "deed" mean. Blows on a shield count for nobody.</summary>
    public static bool IsDeed(ToDo deed, RingEvent news) => (deed, news.At) switch
    {
        (ToDo.Hit, RingMoment.Landed) => news.IsPlayers && news.Reaction != CounterBlock,
        (ToDo.Get_Hit, RingMoment.Landed) => !news.IsPlayers,
        (ToDo.Block, RingMoment.Landed) => !news.IsPlayers && news.Reaction == UpperBlockReaction,
        (ToDo.Knock_Down or ToDo.Knock_Down_All or ToDo.Win_Boss_Fight, RingMoment.KnockedOut) => news.IsPlayers,
        (ToDo.Get_Knock_Down, RingMoment.KnockedOut) => !news.IsPlayers,
        (ToDo.Tag, RingMoment.Tagged) => news.IsPlayers,
        (ToDo.QTE_SP_Defence, RingMoment.QuickTime) => !news.IsPlayers,
        (ToDo.QTE_SP_Damage, RingMoment.QuickTime) => news.IsPlayers,
        _ => false,
    };

    /// <summary>What the words for blows in the column "what" mean.</summary>
    public static bool IsOneOf(Actions blows, eCharacterState move) => blows switch
    {
        Actions.LP => move.IsLight(),
        Actions.HP => move.IsHeavy(),
        Actions.LP_Combo => move == LP4,
        Actions.HP_Combo => move == HP3,
        Actions.LP_HP_Combo => move is LP4 or HP3,
        Actions.SP or Actions.SP_All => move.IsSpecial(),
        Actions.SP_1 => move == SP1,
        Actions.SP_2 => move == SP2,
        Actions.SP_3 => move == SP3,
        _ => true,
    };
}
