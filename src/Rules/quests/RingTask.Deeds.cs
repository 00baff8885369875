using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>The deeds and blows that can be asked for in the ring: at which event each may have happened, and how that is checked.</content>
public sealed partial class RingTask
{
    enum Moment { Blow, KnockOut, Tag, QuickTime }

    static Deed? DeedOf(ToDo toDo) => toDo switch
    {
        ToDo.Hit => new(Moment.Blow, (_, rival) => rival.IsHurt),
        ToDo.Get_Hit => new(Moment.Blow, (own, _) => own.IsHurt, IsRivals: true),
        ToDo.Block => new(Moment.Blow, (own, rival) => own.State == UpperBlockReaction && rival.State.IsAction(), IsRivals: true),
        ToDo.Knock_Down or ToDo.Knock_Down_All or ToDo.Win_Boss_Fight or ToDo.Replay => new(Moment.KnockOut, (_, rival) => rival.IsBeaten),
        ToDo.Get_Knock_Down => new(Moment.KnockOut, (own, _) => own.IsBeaten, IsRivals: true),
        ToDo.Tag => new(Moment.Tag, (own, _) => own.State.IsGetOut()),       // also when a knocked-out robot is relieved
        ToDo.QTE_SP => new(Moment.QuickTime, (_, _) => true),
        ToDo.QTE_SP_Defence => new(Moment.QuickTime, (own, _) => own.State.IsSpecialReaction()),
        ToDo.QTE_SP_Damage => new(Moment.QuickTime, (_, rival) => rival.State.IsSpecialReaction()),
        ToDo.QTE_SP_1_Defence => new(Moment.QuickTime, (own, _) => own.State == SP1Reaction),
        ToDo.QTE_SP_1_Damage => new(Moment.QuickTime, (_, rival) => rival.State == SP1Reaction),
        ToDo.QTE_SP_2_Defence => new(Moment.QuickTime, (own, _) => own.State == SP2Reaction),
        ToDo.QTE_SP_2_Damage => new(Moment.QuickTime, (_, rival) => rival.State == SP2Reaction),
        _ => null,
    };

    /// <summary>Whether it was one of the blows that count. A special is also recognised by the other's reaction.</summary>
    bool IsBlowRight(eCharacterState actor, eCharacterState reactor)
    {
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

    /// <param name="IsDone">Checks the player's robot and its rival.</param>
    /// <param name="IsRivals">Whether the rival does it, so that its blows are those that count.</param>
    sealed record Deed(Moment At, Func<Seen, Seen, bool> IsDone, bool IsRivals = false);

    /// <summary>The state of one of the two robots in the ring.</summary>
    readonly record struct Seen(eCharacterState State, bool IsBeaten)
    {
        public bool IsHurt => State == FallDown || State.IsReaction();
    }
}
