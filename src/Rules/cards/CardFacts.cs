namespace Clankdown.Rules;

/// <summary>What the name of a card, a skill or a team tells: <c>robot.IsOwned</c>. The tables and the saved game have the answers.</summary>
public static class CardFacts
{
    extension(eRobotCardName robot)
    {
        /// <summary>How many of it the player has.</summary>
        public int Copies => PlayerGameData.CopiesOf(Saved.Game.m_robotCards, (int)robot);
        public bool IsOwned => robot.Copies > 0;

        /// <summary>The player's robot, with its level, specials and battery; null if the player lacks it.</summary>
        public PlayerRobotCardInfo? Card => Saved.Game.Robots.GetValueOrDefault(robot);

        /// <summary>In the player's language.</summary>
        public string Name => Texts.Of(robot.NameTerm);
        public string NameTerm => $"{robot}_name";

        /// <summary>Its row in roster.csv.</summary>
        public StructRobotBasicInfo Info => RobotCatalogue.Instance[robot];

        /// <summary>Its own support card of a kind; none if there is no such card.</summary>
        public eSupportCardID SupportCard(eSupportCardType kind) =>
            SupportCardInfo.Instance.GetSupportCardListForRobot(robot).Find(card => card.m_eSupportCardType == kind)?.m_eSupportCardId ?? eSupportCardID.None;

        /// <summary>What its own skills do, for <see cref="Texts.Say"/>. The text of the first one also has its name.</summary>
        public string SkillsTerm => "=" + string.Join(' ', PassiveSkills.Instance.SkillsOf(robot).Select((info, place) =>
            $"@{info.Told(place == 0 ? $"{robot}_ability_text" : $"{info.skill}_disc_text")}@"));

        /// <summary>The synergies that it takes part in.</summary>
        public List<ePassiveSkills> Synergies =>
            [.. PassiveSkills.Instance.skills.Where(info => PassiveSkills.IsSynergy(info) && info.robotList.Contains(robot)).Select(info => info.skill)];
    }

    extension(eSupportCardID card)
    {
        public int Copies => PlayerGameData.CopiesOf(Saved.Game.m_supportCards, (int)card);
        public bool IsOwned => card.Copies > 0;

        /// <summary>What the card does; null if it is not in support_cards.csv.</summary>
        public StructSupportCard? Info => SupportCardInfo.Instance.SupportCardList.GetValueOrDefault(card);
    }

    extension(eBuffs buff)
    {
        public int Copies => PlayerGameData.CopiesOf(Saved.Game.m_buffCards, (int)buff);

        /// <summary>Its row in buffs.csv.</summary>
        public BuffInfo? Info => BuffSystem.Instance.BuffInfoList.GetValueOrDefault(buff);
    }

    extension(ePassiveSkills skill)
    {
        /// <summary>Its row in skills.csv.</summary>
        public SkillInfo? Info => skill == ePassiveSkills.None ? null : PassiveSkills.Instance.skills.Find(info => info.skill == skill);

        /// <summary>What it does, for <see cref="Texts.Say"/>.</summary>
        public string Term => skill.Info?.Told($"{skill}_disc_text") ?? "";
    }

    extension(IEnumerable<eRobotCardName> team)
    {
        /// <summary>The first synergy of a team, or None.</summary>
        public ePassiveSkills Synergy => PassiveSkills.Instance.SynergiesOf([.. team]) is [var first, ..] ? first.skill : ePassiveSkills.None;
    }

    extension(IEnumerable<RobotCardInfo> team)
    {
        public ePassiveSkills Synergy => team.Select(card => card.m_eRobotName).Synergy;

        /// <summary>A robot's strength with the synergies of the team and of its rivals. If it is not in the team, it only has its own.</summary>
        public APS StrengthOf(RobotCardInfo robot, ePassiveSkills rivals = ePassiveSkills.None) =>
            team.Contains(robot) ? PassiveSkills.Instance.WithSynergies(robot.CurrentAPS, team.Synergy, rivals) : robot.CurrentAPS;
    }
}
