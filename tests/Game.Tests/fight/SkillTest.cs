using static Clankdown.Rules.PassiveSkills;
using Attribute = Clankdown.Rules.PassiveSkills.Attribute;

namespace Clankdown.Tests;

/// <summary>A fight in which robots get skills by hand.</summary>
public abstract class SkillTest : FightTest
{
    protected void Begin(string players = "bubbles", string opponents = "bubbles")
    {
        Fight(players, opponents);
        foreach (AnimationController robot in Teams.Robots)
            robot.specialMeter.SetMaxSpp(eSpecialPowerType.SP_3);
    }

    /// <summary>A row of the table of skills: what sets it off, whom and what it changes, by how much and for how long.</summary>
    protected static SkillInfo When(AttributeTrigger trigger, SkillTarget whom, Attribute attribute, float percentage, Period period = Period.Permanent, float value = 0) =>
        new() { trigger = trigger, Target = whom, attribute = attribute, percentage = percentage, period = period, value = value };

    protected static PassiveSkill Give(AnimationController owner, SkillInfo info)
    {
        PassiveSkill skill = new(info, owner.Team, owner);
        owner.Fight.Skills.All.Add(skill);
        return skill;
    }

    /// <summary>The skill waits for the second of two blows in a row.</summary>
    /// <param name="firstIsEnough">It does not need the second.</param>
    protected void CheckBlow(SkillInfo row, eCharacterState blow, bool isRivals, bool firstIsEnough)
    {
        Begin();
        PassiveSkill skill = Give(Player, row);
        (isRivals ? Rival : Player).SetState(blow == eCharacterState.LP2 ? eCharacterState.LP1 : eCharacterState.HP1, 0);
        Run(60);
        Assert.Equal(firstIsEnough, skill.WasTriggered);

        skill.WasTriggered = false;
        Until(() => Player.bIsReadyToAct && Rival.bIsReadyToAct);
        (isRivals ? Rival : Player).SetState(blow, 0);
        Until(() => skill.WasTriggered, atMost: 40);
    }

    /// <summary>Of all that happens in the ring, a skill answers to what it waits for, done by the side that it means.</summary>
    /// <param name="answers">Lines such as "Player_SP_1: SP1".</param>
    /// <param name="when">Makes a row with this trigger.</param>
    protected void CheckTriggers(string answers, Func<string, SkillInfo> when)
    {
        string[] deeds = ["LP1", "LP2", "LP4", "HP1", "HP2", "HP3", "SP1", "SP2", "SP3", "UpperBlockReaction", "GetOut", "Stance"];
        Begin();
        foreach (string answer in answers.Split('\n'))
        {
            string trigger = answer.Split(':')[0];
            PassiveSkill skill = Give(Player, when(trigger));
            (AnimationController doer, AnimationController other) = trigger.StartsWith("Player", StringComparison.Ordinal) ? (Player, Rival) : (Rival, Player);
            Assert.Equal(answer, $"{trigger}: {string.Join(' ', deeds.Where(deed => IsSetOff(skill, deed, doer)))}");
            Assert.DoesNotContain(deeds, deed => IsSetOff(skill, deed, other));
        }

        static bool IsSetOff(PassiveSkill skill, string deed, AnimationController by)
        {
            skill.WasTriggered = false;
            eCharacterState move = Enum.Parse<eCharacterState>(deed);
            by.Fight.Skills.Hear(move == eCharacterState.GetOut ? by.News(RingMoment.Tagged)
                : move == eCharacterState.UpperBlockReaction ? by.Rival.News(RingMoment.Landed) with { Move = eCharacterState.LP1, Reaction = move }
                : by.News(RingMoment.Landed) with { Move = move });
            return skill.WasTriggered;
        }
    }

    /// <summary>The skills hear of a blow or a special.</summary>
    protected static void Land(AnimationController by, eCharacterState move) => by.Fight.Skills.Hear(by.News(RingMoment.Landed) with { Move = move });

    /// <param name="row">A heavy blow triggers it.</param>
    /// <param name="expected">Such as "own power 45, bench power 37".</param>
    protected void CheckEffect(SkillInfo row, string expected)
    {
        Begin("bubbles kawaii");
        (Balance.Numbers["MeterBench"], Balance.Numbers["BenchRepair"]) = (300, 0.25f);
        Player.m_objHealthSystem.CurrentHealth = 300;
        Player.specialMeter.SpecialPowerPoints = Rival.specialMeter.SpecialPowerPoints = 50;
        foreach (AnimationController robot in Teams.Players.Robots.Append(Rival))
            (robot.specialMeter.unit_spp, robot.m_objHealthSystem.unit_health) = (1, 4);

        Give(Player, row);
        Land(Player, eCharacterState.HP1);
        Assert.All(expected.Split(", "), figure => Assert.Equal(figure, Show(figure)));
    }

    /// <summary>A special triggers the skill twice, 3.7 s apart. Between them, each side lands a heavy blow every 0.9 s.</summary>
    /// <param name="row">Each time, it adds a tenth to the owner's power.</param>
    protected void CheckPeriod(SkillInfo row, int times)
    {
        Begin();
        Give(Player, row);
        Land(Player, eCharacterState.SP1);
        for (int blow = 0; blow < 4; blow++)
        {
            Run(55);
            Land(Player, eCharacterState.HP1);
            Land(Rival, eCharacterState.HP1);
        }
        Land(Player, eCharacterState.SP1);
        Run(55);
        Assert.Equal(Power * (1 + times / 10f), Player.m_objHealthSystem.m_objAPS.Power, 3);
    }

    /// <summary>What a blow of the player's takes from a rival in full health.</summary>
    protected float Strike(eCharacterState blow)
    {
        Until(() => Player.bIsReadyToAct && Rival.bIsReadyToAct);
        Player.Node.World = Rival.Node.World - System.Numerics.Vector3.UnitX * 1.62f;
        Rival.m_objHealthSystem.CurrentHealth = Armor;
        Player.SetState(blow, 0);
        Until(() => Rival.state.IsReaction());
        Until(() => Player.bIsReadyToAct && Rival.bIsReadyToAct);
        return Armor - Rival.m_objHealthSystem.CurrentHealth;
    }

    string Show(string figure)
    {
        string[] words = figure.Split(' ');
        AnimationController robot = words[0] switch { "own" => Player, "bench" => Teams.Players.Robots[1], _ => Rival };
        RobotHealthSystem health = robot.m_objHealthSystem;
        float value = words[1] switch
        {
            "power" => health.m_objAPS.Power,
            "health" => health.CurrentHealth,
            "points" => robot.specialMeter.SpecialPowerPoints,
            "gain" => robot.specialMeter.unit_spp,
            _ => robot.m_objHealthSystem.unit_health,
        };
        return FormattableString.Invariant($"{words[0]} {words[1]} {MathF.Round(value)}");
    }
}
