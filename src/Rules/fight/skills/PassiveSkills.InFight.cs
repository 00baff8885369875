namespace Clankdown.Rules;

/// <content>The skills of the running fight: the fighters report what happens, and each skill checks whether that is its trigger.</content>
public sealed partial class PassiveSkills
{
    /// <summary>Raised when a skill is triggered.</summary>
    public static ref Action<PassiveSkill, ePassiveSkills>? OnPassiveSkillTrigger => ref App.State<Data>().Triggered;

    /// <summary>Raised when a skill has worked.</summary>
    public static ref Action<PassiveSkill, ePassiveSkills>? OnPassiveSkillEvaluated => ref App.State<Data>().Evaluated;

    /// <summary>Raised when a skill's owner, its owner's rival, or both are knocked out, and the skill had a part in it.</summary>
    public static ref Action<RobotData?, RobotData?, ePassiveSkills>? OnRobotKnockDown => ref App.State<Data>().KnockDown;

    /// <summary>The skills in the order in which they work: the player's robots one by one, their synergies, then the opponent's.</summary>
    public readonly List<PassiveSkill> activeSkills = [];

    /// <summary>Ends the skills of a fight. The table stays.</summary>
    public void Clear() => activeSkills.Clear();

    public void AddPassiveSkill(PassiveSkill skill) => activeSkills.Add(skill);

    /// <summary>Triggers the skills that always work, once both teams are ready.</summary>
    public void ProcessAlwaysTriggeredSkills()
    {
        foreach (PassiveSkill skill in activeSkills)
            skill.ProcessAlwaysTriggeredAttributes();
    }

    /// <summary>A robot was hit, guarded or left; or a special's quick-time event has ended.</summary>
    public void OnHitSetState(AnimationController robot, eCharacterState state, bool afterEvent)
    {
        if (!GameStateMachine.IsRunning)
            return;

        foreach (PassiveSkill skill in activeSkills)
            skill.OnHitAnimSetState(robot, state, afterEvent);
    }

    /// <summary>A robot without health is about to get up.</summary>
    public void OnPreAnimSetState(AnimationController robot)
    {
        if (activeSkills.Count == 0 || !GameStateMachine.IsRunning)
            return;

        foreach (PassiveSkill skill in activeSkills)
        {
            skill.OnPreAnimSetState(robot);
            if (skill.IsTriggered || skill.WasTriggered)
                CheckForRobotKnockDown(skill);
            skill.WasTriggered = false;
        }
        CheckIsDead();
    }

    /// <summary>A special has dealt its damage. At most one skill changes it.</summary>
    public void ProcessSPDamage(AnimationController attacker, float damage)
    {
        foreach (PassiveSkill skill in activeSkills)
            if (skill.ProcessSPDamage(attacker, damage))
                return;
    }

    public void OnPassiveSkillTriggered(PassiveSkill skill, SkillInfo info)
    {
        skill.WasTriggered = true;
        if (!skill.IsPerformedOnce)
            OnPassiveSkillTrigger?.Invoke(skill, info.skill);
    }

    public void OnPassiveSkillPerformed(PassiveSkill skill, SkillInfo info) => OnPassiveSkillEvaluated?.Invoke(skill, info.skill);

    public void CheckForRobotKnockDown(PassiveSkill skill)
    {
        if (skill.Player.bIsDead)
            return;

        (RobotData? owner, RobotData? rival) = (Dying(skill.Player), Dying(skill.Opponent));
        if (owner != null || rival != null)
            OnRobotKnockDown?.Invoke(owner, rival, skill.skill.skill);
    }

    /// <summary>Ends the skills of a knocked-out robot.</summary>
    public void CheckIsDead()
    {
        foreach (PassiveSkill skill in activeSkills)
            if (!skill.Player.IsAlive)
                skill.Player.bIsDead = true;
    }

    /// <summary>Called in each step of the fight.</summary>
    internal void Step()
    {
        List<PassiveSkill> skills = activeSkills;
        for (int i = 0; i < skills.Count; i++)
            skills[i].Upadte(Clock.Real.Step);
    }

    static RobotData? Dying(RobotData robot) => robot.IsAlive ? null : robot;

    sealed class Data
    {
        public Action<PassiveSkill, ePassiveSkills>? Triggered, Evaluated;
        public Action<RobotData?, RobotData?, ePassiveSkills>? KnockDown;
    }
}
