namespace Clankdown.Compatibility;

/// <summary>Older names for the HUD of a fight, which now looks at the fight by itself in every step. Members that once told it about a change do nothing.</summary>
public static class HudNames
{
    const string Loot = "thung_ways_positionanim";

    static TagTeamController? Fight => Fights.Running;

    extension(IngameNotificationController it)
    {
        public void TriggerLeftSideNotification(string text, string? special, bool isLast = false) => it.Show(isPlayers: true, text, special, isLast);
        public void TriggerRightSideNotification(string text, string? special, bool isLast = false) => it.Show(isPlayers: false, text, special, isLast);
        public void FadeLeftSideNotification() => it.EndLastCall();
        public void FadeRightSideNotification() => it.EndLastCall();
    }

    extension(QTEManager)
    {
        public static QTEManager? Instance => InGameController.InScene?.Arrows;
        public static QTEManager? GetInstance() => QTEManager.Instance;
    }

    extension(BuffAnimationController it)
    {
        public void OnBuffStateChangedEvent(Buff buff) { }
        public void UpdateStateWhileSwap() { }
    }

    extension(HUDScreen hud)
    {
        public int currentPlayerIndex => Fight?.Players.Current ?? 0;
        public int currentOpponentIndex => Fight?.Opponents.Current ?? 0;
        public float PLAYER_FINAL_SWAP_LOCK_SEC => Fight?.Players.LockSeconds ?? 0;
        public float m_objMatchTimer => Fight?.Time.Seconds ?? 0;
        public float GetMatchTimer => hud.m_objMatchTimer;
        public bool bCountDownTimer => Fight?.Time.Limit != null;
        public bool bChallengesCountTimer => Fight?.Time.IsForChallenge == true;
        public bool showTime => hud.Node["timer_value_right"].On;
        public Vector3 GetSpBarPos(int side) => hud.Node[side == 0 ? "BottomLeft" : "BottomRight"]["sp2_btn"].World;

        public void InitScreen() { }
        public void InitRobotSwapBtns() { }
        public void SetCurrentPlayersSpButtons() { }
        public void SetSwapLockTimer(float seconds) => Fight?.Players.LockSeconds = seconds;
        public void SwapButton(RobotType side, int index) { }
        public void Swap(RobotType side, int previous, int current) { }
        public void ChangePlayerButtonAlpha() { }
        public void UpdateRobotBtnProgressBars(RobotData robot) { }
        public void OnBuffStateChangedEvent(Buff buff) { }
        public void ShowElectric_stringsEffect() { }
        public void HideElectric_stringsEffect() { }
        public void ShowLastPlayerKO() { }
        public void ShowLastOppKO() { }

        public void PlayerSpBtnPressed(Node button) => button.Own<Button>().Pressed?.Invoke(button);
        public void OpponentSpBtnPressed(Node button) { }
        public void PlayerRobotSwapBtnPressed(Node button) => button.Own<Button>().Pressed?.Invoke(button);
        public void OpponentRobotSwapBtnPressed(Node button) { }
        public void PauseButtonClicked(Node button) => button.Own<Button>().Pressed?.Invoke(button);

        public void OnLevelChanged(SpecialPowerMeter.SP_LEVEL level) { }
        public void OnPassiveSkillTrigger(PassiveSkill skill, ePassiveSkills id) { }
        public void StopPassiveSkillAnim(RobotType side) { }
        public void IntroducePlayers() { }
        public void ShowDiminisherEffect() { }
        public void HideDiminisherEffect() => hud.Node["TopRight"]["redbar"].Rewind();
        public void PlayThung_WaysAnimation(Action arrived)
        {
            TweenPosition way = hud.Node.Find<TweenPosition>(Loot);
            way.Finished += arrived;
            way.Replay();
        }

        public void PlayTHung_Ways_WhitePathAnimation() => hud.UpdatePlayerSPP_After_Steeling();
        public void UpdatePlayerSPP_After_Steeling() => hud.Node.Find<TweenPosition>(Loot).Finished?.Invoke();

        public void ShowWinScreen() => InGameController.InScene?.ShowWinScreen();
        public void HideHUDForWinanimation() { }
        public void ChangeScaleWhileSpecialMove(Vector3 scale) { }
        public void DisablePauseButton() { }
        public void EnablePauseButton() { }
        public void ShowBattleMeterSparkEffect(int type) { }
        public void ShowHealthBarSparkEffect(int type) { }
        public void UnhideHUDAfterSpecialMove() { }

        public void HudRobotSetDecal2D(Node shown, float decal)
        {
            string picture = $"robots/hud_robots/{shown.Name}/hud_{shown.Name}_0".Trim();
            if (Sprite.Exists(picture) && shown.Get<Model>()?.Materials.FirstOrDefault() is { } material)
                material.Pictures["_MainTex"] = picture;
        }
    }
}
