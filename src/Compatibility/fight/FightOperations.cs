namespace Clankdown.Compatibility;

/// <summary>Older operations on a fight and its display.</summary>
public static class FightOperations
{
    extension(RobotData robot)
    {
        public void AddPassiveSkill(PassiveSkill? skill)
        {
            if (skill != null)
                PassiveSkills.Instance.AddPassiveSkill(skill);
        }
    }

    extension(TagTeamController fight)
    {
        /// <summary>One for each of the player's robots; null where it has no buff.</summary>
        public Node?[]? m_ptrConsumableButtons =>
            BuffSystem.Instance.m_ActiveBuffList?.Select(buff => fight.m_objconsumable?.Find(buff.m_iIndex.ToString(Globals.ci))).ToArray();

        public Dictionary<eRobotCardName, StructAnimationSpeed?> m_objPlayerAnimationSpeed => SpeedsOf(fight.m_objPlayerRobots);
        public Dictionary<eRobotCardName, StructAnimationSpeed?> m_objOpponentAnimationSpeed => SpeedsOf(fight.m_objOpponentRobots);

        public StructAnimationSpeed? GetAnimationSpeed(RobotType side, eRobotCardName robot) => SpeedsOf(fight.Team(side).Robots).GetValueOrDefault(robot);
    }

    extension(HUDScreen hud)
    {
        public void HudRobotSetDecal2D(Node shown, float decal)
        {
            string picture = $"robots/hud_robots/{shown.Name}/hud_{shown.Name}_0".Trim();
            if (Sprite.Exists(picture) && shown.Get<Model>()?.Materials.FirstOrDefault() is { } material)
                material.Pictures["_MainTex"] = picture;
        }
    }

    extension(InGameController it)
    {
        /// <summary>Leaves the fight for the shop, which is a page of the menu.</summary>
        public void OpenStoreFromIGMenu(int screen)
        {
            Globals.gInAppScreen = screen;
            (LastScreenInfo.Contoller, LastScreenInfo.Index, LastScreenInfo.SubIndex) = (0, 0, 0);
            (Globals.NextLeveltoLoad, Globals.MenuScreenToShow) = ($"{eArena.GameMenu}", MenuScreenNames.SHOP_SCREEN);
            Globals.m_eFightEndStatus = eFightEndStatus.FIGHT_QUIT;
            GameStateMachine.SetState(GameState.Init);
            App.Current.Load("Loading");
        }

        /// <summary>A cover that fades, and controls drawn on the screen.</summary>
        public ref FadeInOut? m_objFadeComponent => ref App.State<OnScreen>().Cover;
        public ref Node? m_transAnalogButton => ref App.State<OnScreen>().Stick;
        public ref Node? m_transLPButton => ref App.State<OnScreen>().Light;
        public ref Node? m_transHPButton => ref App.State<OnScreen>().Heavy;
        public ref Node? m_transBlockButton => ref App.State<OnScreen>().Guard;

        public void HideAllControls()
        {
            it.HideNavigationControl();
            it.HideLPButtons();
            it.HideHPButtons();
            it.HideBlockButtons();
        }
    }

    extension(PauseScreen page)
    {
        /// <summary>The same fight from its start.</summary>
        public void ReloadLevel()
        {
            page.curPauseSubMenuType = ePauseSubMenuTypes.NONE;
            App.Current.Load("Loading");
            InGameController.InScene?.ShowScreen(InGameScreenNames.HUDSCREEN);
            GameStateMachine.SetState(GameState.Fight_With_AI);
        }
    }

    static Dictionary<eRobotCardName, StructAnimationSpeed?> SpeedsOf(List<RobotData> team) =>
        team.DistinctBy(robot => robot.m_objRobotInfo.m_eRobotName)
            .ToDictionary(robot => robot.m_objRobotInfo.m_eRobotName, robot => robot.m_objRobotConfig.m_objRobotAnimationSpeedData);

    sealed class OnScreen
    {
        public FadeInOut? Cover;
        public Node? Stick, Light, Heavy, Guard;
    }
}
