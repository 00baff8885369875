using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>The deeds and blows that can be asked for in the ring, and how they are recognised.</content>
public sealed partial class RingTask
{
    /// <summary>Whether the rival does it, so that its blows are those that count.</summary>
    bool IsRivals => toDo is ToDo.Get_Hit or ToDo.Block or ToDo.Get_Knock_Down;

    /// <summary>Whether the task asks for what has happened: the deed, the blow, and both robots.</summary>
    bool IsAskedFor(FightAnalysisData fight, RingEvent news) =>
        IsDeed(fight, news) && news.Share >= _share && IsBlowRight(news) && _player.Fits(fight.Player) && _opponent.Fits(fight.Rival);

    bool IsDeed(FightAnalysisData fight, RingEvent news) => (toDo, news.At) switch
    {
        (ToDo.Hit, RingMoment.Blow) => IsHurt(news.Rival),
        (ToDo.Get_Hit, RingMoment.Blow) => IsHurt(news.Player),
        (ToDo.Block, RingMoment.Blow) => news.Player == UpperBlockReaction && news.Rival.IsAction(),
        (ToDo.Knock_Down or ToDo.Knock_Down_All or ToDo.Win_Boss_Fight or ToDo.Replay, RingMoment.KnockOut) => fight.Rival.IsBeaten,
        (ToDo.Get_Knock_Down, RingMoment.KnockOut) => fight.Player.IsBeaten,
        (ToDo.Tag, RingMoment.Tag) => news.Player.IsGetOut(),
        (ToDo.QTE_SP, RingMoment.QuickTime) => true,
        (ToDo.QTE_SP_Defence, RingMoment.QuickTime) => news.Player.IsSpecialReaction(),
        (ToDo.QTE_SP_Damage, RingMoment.QuickTime) => news.Rival.IsSpecialReaction(),
        (ToDo.QTE_SP_1_Defence, RingMoment.QuickTime) => news.Player == SP1Reaction,
        (ToDo.QTE_SP_1_Damage, RingMoment.QuickTime) => news.Rival == SP1Reaction,
        (ToDo.QTE_SP_2_Defence, RingMoment.QuickTime) => news.Player == SP2Reaction,
        (ToDo.QTE_SP_2_Damage, RingMoment.QuickTime) => news.Rival == SP2Reaction,
        _ => false,
    };

    static bool IsHurt(eCharacterState state) => state == FallDown || state.IsReaction();

    eCharacterState ActorOf(RingEvent news) => IsRivals ? news.Rival : news.Player;

    /// <summary>Whether it was one of the blows that count. A special is also recognised by the other's reaction.</summary>
    bool IsBlowRight(RingEvent news)
    {
        (eCharacterState actor, eCharacterState reactor) = (ActorOf(news), IsRivals ? news.Player : news.Rival);
        bool isSpecial = actor.IsSpecial() || reactor.IsSpecialReaction();
        return _blows switch
        {
            Actions.Any => true,
            Actions.LP => actor.IsLight(),
            Actions.HP => actor.IsHeavy(),
            Actions.LP_HP => actor.IsBlow(),
            Actions.LP_Combo => actor == LP4,
            Actions.HP_Combo => actor == HP3,
            Actions.LP_HP_Combo => actor is LP4 or HP3,
            Actions.SP => isSpecial,
            Actions.SP_1 => actor == SP1 || reactor == SP1Reaction,
            Actions.SP_2 => actor == SP2 || reactor == SP2Reaction,
            Actions.SP_3 => actor == SP3 || reactor == SP3Reaction,
            Actions.LP_SP => actor.IsLight() || isSpecial,
            Actions.HP_SP => actor.IsHeavy() || isSpecial,
            _ => _kinds.Contains(actor),
        };
    }
}
