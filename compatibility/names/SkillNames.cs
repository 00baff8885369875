/*
 * Lets older scripts steer and watch the passive skills of a fight through extension members on
 * robots, skills and the skill system. The skills live in the running fight, and activeSkills
 * reads them from there. News of the fight becomes a RingEvent, which Tell hands to each active
 * skill and, where there is one, to its OlderSkill, whose state many of the flags here report.
 * SkillsAtFall gathers the skills triggered since the last fall and tells its listeners about them
 * when a robot is felled.
 */
namespace Clankdown.Compatibility;

/// <summary>Older names for the skills of a fight.</summary>
public static class SkillNames
{
    extension(RobotData robot)
    {
        // Picks this robot's skills out of the shared list. The result is a new list, so adding to
        // it has no effect; use AddPassiveSkill.
        public List<PassiveSkill> passiveSkills => PassiveSkills.Instance.activeSkills.FindAll(skill => skill.Player == robot.m_acRobot);

        public void AddPassiveSkill(PassiveSkill? skill)
        {
            // Goes into the list of the whole fight. The skill shows up in passiveSkills only if
            // its Player is this robot.
            if (skill != null)
                PassiveSkills.Instance.AddPassiveSkill(skill);
        }
    }

    extension(SkillInfo row) { public bool bIsSpecialTrigger => row.triggerPercentage > 0; }

    extension(PassiveSkills skills)
    {
        public static ref Action<PassiveSkill, ePassiveSkills>? OnPassiveSkillTrigger => ref SkillsInFight.Triggered.Listeners;
        public static ref Action<PassiveSkill, ePassiveSkills>? OnPassiveSkillEvaluated => ref SkillsInFight.Worked.Listeners;
        // SkillsAtFall starts to gather when it is first asked for, so a script that subscribes in
        // the middle of a fight does not hear of skills triggered before.
        public static ref Action<RobotData?, RobotData?, ePassiveSkills>? OnRobotKnockDown => ref App.State<SkillsAtFall>().Listeners;
        public static ref Action<AnimationController, eCharacterState, bool>? OnHitAnimSetState => ref Attached.Value<Action<AnimationController, eCharacterState, bool>?>();
        // Outside a fight each read gives a new object, so a skill that is added then is gone at
        // the next read. Add skills only once the fight runs.
        SkillsInFight Now => Fights.Running?.Skills ?? new();
        // ForEach on a list throws if the list changes meanwhile, so no skill may add or remove
        // active skills while it hears the news.
        void Tell(RingEvent news) => skills.activeSkills.ForEach(skill => skill.Tell(news));
        public List<PassiveSkill> activeSkills => skills.Now.All;
        public SkillInfo? GetSkillInfo(ePassiveSkills id) => id.Info;
        public List<ePassiveSkills> GetMatchingTeamSkills(eRobotCardName robot) => robot.Synergies;
        public void Clear() => skills.activeSkills.Clear();
        public void AddPassiveSkill(PassiveSkill skill) => skills.activeSkills.Add(skill);
        public void ProcessAlwaysTriggeredSkills() => skills.Tell(Ring(RingMoment.Start));
        public void OnHitSetState(AnimationController robot, eCharacterState state, bool afterEvent) => skills.Tell(FightEvent.Today(robot, state, afterEvent));
        // The news is sent for the rival of the given robot, not for the robot itself.
        public void OnPreAnimSetState(AnimationController robot) => skills.Tell(FightEvent.News(robot.Rival, RingMoment.Felled));
        // Exists is used for its early stop: the first skill that adds damage ends the search, so
        // at most one does so per call, and the order of the list decides which.
        public void ProcessSPDamage(AnimationController attacker, float damage) => skills.activeSkills.Exists(skill => skill.ProcessSPDamage(attacker, damage));
        public void OnPassiveSkillTriggered(PassiveSkill skill, SkillInfo info) => skill.Announce();
        public void OnPassiveSkillPerformed(PassiveSkill skill, SkillInfo info) => SkillsInFight.Worked.Send(skill, info.skill);
        public void CheckForRobotKnockDown(PassiveSkill skill) => App.State<SkillsAtFall>().Tell(skill);

        /// <summary>The robots of a team that come closest to a synergy; empty places stay empty.</summary>
        public List<eRobotCardName> GetMatchingSynergyRobots(List<eRobotCardName> robotList)
        {
            // The synergy that shares the most robots with the team; on a tie the first one, and
            // null if there are no synergies at all.
            SkillInfo? closest = skills.skills.Where(PassiveSkills.IsSynergy).MaxBy(Friends);
            // Without a single match the result is empty and drops the empty places, too.
            // Otherwise a team of A, none and B, with a synergy that has only A, gives A and none.
            return closest == null || Friends(closest) == 0 ? []
                : [.. robotList.Where(robot => robot == eRobotCardName.none || closest.robotList.Contains(robot))];

            // Empty places do not count, or a team of gaps could look like a match.
            int Friends(SkillInfo info) => robotList.Count(robot => robot != eRobotCardName.none && info.robotList.Contains(robot));
        }

        /// <summary>The skills of single robots, or those that they have together. A skill that two of the robots have comes twice.</summary>
        public List<ePassiveSkills> GetMatchingSkills(PassiveSkills.AppliedOn appliedOn, List<eRobotCardName> robotList) => appliedOn switch
        {
            PassiveSkills.AppliedOn.Player => [.. skills.skills.Where(info => info.appliedOn == PassiveSkills.AppliedOn.Player)
                .SelectMany(info => Enumerable.Repeat(info.skill, info.bIsValidForAll ? 1 : robotList.Count(info.robotList.Contains)))],
            PassiveSkills.AppliedOn.Player_Team => skills.SynergiesOf(robotList).ConvertAll(info => info.skill),
            _ => [],
        };

        /// <summary>The synergies that have the most of these robots.</summary>
        public List<SkillInfo> GetAllMatchingSynergyInfo(List<eRobotCardName> robotList)
        {
            // DefaultIfEmpty supplies a 0 when there are no synergies, because Max would throw on
            // an empty sequence of numbers.
            int most = skills.skills.Where(PassiveSkills.IsSynergy).Select(Friends).DefaultIfEmpty().Max();
            // Returns all that tie: with 2, 1 and 2 matches, the first and the third. The test for
            // 0 keeps every synergy from coming back when none matches.
            return most == 0 ? [] : skills.skills.FindAll(info => PassiveSkills.IsSynergy(info) && Friends(info) == most);

            int Friends(SkillInfo info) => robotList.Count(info.robotList.Contains);
        }

        /// <summary>Whoever has no health is out at once, without a fall.</summary>
        public void CheckIsDead() =>
            skills.activeSkills.FindAll(skill => !skill.Player.IsAlive).ForEach(skill => skill.Player.state = eCharacterState.CorpseBack);
    }

    extension(PassiveSkill skill)
    {
        // Null for a skill that has no older part, so each use below needs its own answer for that
        // case.
        OlderSkill? Older => OlderSkill.Behind(skill);

        void Tell(RingEvent news)
        {
            skill.Older?.Hear(news);
            skill.Hear(news);
        }

        public RobotData player => skill.Player;
        public RobotData opponent => skill.Opponent;
        public RobotType robotType => skill.Type;
        // -1 marks a skill without an owner; Player is not read then.
        public int robotIndex => skill.Type == RobotType.NONE ? -1 : skill.Player.robotIndex;
        public int RobtoIndex => skill.robotIndex;
        public eRobotCardName OpponentRobotName => skill.Opponent.Card.m_eRobotName;
        public AnimationController animController => skill.Player;
        public AnimationController oppnAnimController => skill.Opponent;
        public double timeStamp { get => Attached.Get(skill, 0d); set => Attached.Set(skill, value); }

        public int count => skill.AwaitsDamage ? 1 : skill.Older?.Count ?? 0;
        // Waiting for damage or holding a count is enough. A running older part counts only if it
        // did not begin with the fight, so a skill that is on from the start with a count of 0
        // does not read as triggered.
        public bool IsTriggered => skill.count > 0 || skill.Older is { IsRunning: true, BeginsWithFight: false };
        public bool bIsTriggered => skill.IsTriggered;
        public bool bWasTriggered { get => skill.WasTriggered; set => skill.WasTriggered = value; }
        public bool bIsPerformedOnce => skill.IsPerformedOnce;
        public bool bIsReadyToExecute => skill.count > 0;
        public bool bTimeBased => skill.skill.period == PassiveSkills.Period.Time_Interval || skill.Older?.IsTimed == true;
        public bool bStartTimer => skill.Older is { IsRunning: true, IsInterval: false };
        // Two ways lead here: an interval skill that was triggered, or a running older part that
        // works in intervals. A running part without intervals shows in bStartTimer instead.
        public bool bStartContiniousTimerInterval => skill.skill.period == PassiveSkills.Period.Time_Interval && skill.WasTriggered || skill.Older is { IsRunning: true, IsInterval: true };
        // The older part decides if there is one, even when it says no; the trigger of the skill
        // is only asked without it.
        public bool bSkipTrigger => skill.Older?.BeginsWithFight ?? skill.skill.trigger == PassiveSkills.AttributeTrigger.Always;

        // Skipping the death check still requires that the skill has an owner.
        public bool CheckPlayerData(bool bSkipDeathCheck) => skill.Type != RobotType.NONE && (bSkipDeathCheck || skill.CanWork);
        public bool CheckCanProcessBeforeDie() => skill.CanWork;
        public void ProcessAlwaysTriggeredAttributes() => skill.Tell(Ring(RingMoment.Start));
        public void OnHitAnimSetState(AnimationController robot, eCharacterState state, bool afterEvent) => skill.Tell(FightEvent.Today(robot, state, afterEvent));
        public void OnPreAnimSetState(AnimationController robot) => skill.Tell(FightEvent.News(robot.Rival, RingMoment.Felled));

        public bool ProcessSPDamage(AnimationController attacker, float damage)
        {
            // The skill must be waiting for damage, be able to work and have the robot that was
            // hit, the attacker's rival, among its targets.
            bool changes = skill.AwaitsDamage && skill.CanWork && skill.Targets.Contains(attacker.Rival);
            if (!changes)
                return false;

            // Cleared before the damage is dealt, so that one wait pays out once even if the next
            // call leads back here.
            skill.AwaitsDamage = false;
            // Dealt on top of the blow to the robot that was hit. The percentage multiplies as it
            // stands: 0.5 with 40 damage adds 20.
            attacker.Rival.m_objHealthSystem.SetDamageInflicted(skill.skill.percentage * damage, eDamageType.passive_special, bShowDamage: false);
            return true;
        }


        // Told for the robot that now fights for the owner's team, which need not be the owner of
        // the skill.
        public void OnHitPalyerSetState(eCharacterState state, bool afterEvent) => skill.Tell(FightEvent.Today(skill.Player.Team.Fighter, state, afterEvent));
        public void OnHitOpponentSetState(eCharacterState state) => skill.Tell(FightEvent.Today(skill.Opponent, state, afterEvent: false));
        public void OnHitPlayerTeamMemberSetState() => skill.OnHitPalyerSetState(eCharacterState.Stance, afterEvent: false);
        public void OnHitOpponentTeamMemberSetState() => skill.OnHitOpponentSetState(eCharacterState.Stance);

        public void SetTeamPerformedOnce() => skill.IsPerformedOnce = true;
        public void ProcessAttribute()
        {
            // The older part works in place of the skill, not in addition to it.
            if (skill.Older is { } older)
                older.Work();
            else
                skill.Work();
        }

        public void ExecuteActivatedAttribute() => skill.Older?.ChangeOwnSpecial();
        public void ResetAttribute() => skill.Older?.Stop();

        public void Upadte(float seconds)
        {
            // Only a living owner who is the team's current fighter gets the step, so skills of
            // waiting robots do not move on.
            if (skill.Player.Team.Fighter == skill.Player && skill.Player.IsAlive)
                skill.Tell(Ring(RingMoment.Step));
        }

        /// <summary>The skill was triggered: its period decides whether it works now.</summary>
        public void CheckAndProcess()
        {
            // A skill that has had its single use counts as not triggered. The older part, if any,
            // gets this answer and has the last word; otherwise it decides alone.
            bool isTriggered = !skill.IsPerformedOnce;
            if (skill.Older?.WorksNow(new(FightMoment.Deed), isTriggered) ?? isTriggered)
                skill.ProcessAttribute();
        }

        // Makes the skill ready to trigger again but leaves it among the active ones; SetNotInUse
        // takes it out.
        public void Reset()
        {
            (skill.WasTriggered, skill.IsPerformedOnce, skill.AwaitsDamage) = (false, false, false);
            skill.Older?.Stop();
        }

        public void SetNotInUse() => PassiveSkills.Instance.activeSkills.Remove(skill);
        public void Clear() => skill.SetNotInUse();
        public void Init(RobotData owner, RobotData rival) { }      // it sees who stands in the ring
        public void Execute() { }       // an effect comes at once now
    }

    /// <summary>
    /// Needs a running fight: the mark after Running only quiets the compiler, and without a fight
    /// this throws. The news is sent in the name of the player's current fighter.
    /// </summary>
    static RingEvent Ring(RingMoment at) => FightEvent.News(Fights.Running!.Players.Fighter, at);
}

/// <summary>When a robot is knocked out, tells which skills had a part in that: all that were triggered since the last fall.</summary>
sealed class SkillsAtFall
{
    public Action<RobotData?, RobotData?, ePassiveSkills>? Listeners;

    /// <summary>
    /// A set, so that a skill triggered twice before a fall is told once.
    /// </summary>
    readonly HashSet<PassiveSkill> _triggered = [];

    public SkillsAtFall()
    {
        SkillsInFight.Triggered.Listeners += (skill, _) => _triggered.Add(skill);
        QuestTarget.HappenedInRing.Listeners += (_, news) =>
        {
            // The skills are told before the set is emptied below; the other way round nobody
            // would hear of them. A listener must not trigger a skill meanwhile, because adding to
            // the set would break the loop.
            if (news.At == RingMoment.Felled)
                foreach (PassiveSkill skill in _triggered)
                    Tell(skill);
            // The start empties it as well, so that skills of a fight that ended without a fall do
            // not count in the next one.
            if (news.At is RingMoment.Felled or RingMoment.Start)
                _triggered.Clear();
        };
    }

    public void Tell(PassiveSkill skill)
    {
        // Only for a skill with an owner, and only if at least one of the two robots is out.
        // CheckForRobotKnockDown comes here directly, so the skill need not be in the set.
        if (skill.Type != RobotType.NONE && !(skill.Player.IsAlive && skill.Opponent.IsAlive))
            Listeners?.Invoke(Beaten(skill.Player), Beaten(skill.Opponent), skill.skill.skill);
    }

    /// <summary>
    /// Null stands for a robot that is still alive: when only the opponent is beaten, listeners get
    /// null first and the opponent second.
    /// </summary>
    static RobotData? Beaten(AnimationController robot) => robot.IsAlive ? null : robot;
}
