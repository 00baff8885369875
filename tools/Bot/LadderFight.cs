namespace Clankdown.Bot;

/// <summary>The last fight of a ladder, with its arena and its rules. The player has the same team as the rivals.</summary>
public readonly record struct LadderFight(int Tier, int Ladder)
{
    public static LadderFight[] All()
    {
        using App app = new(new HeadlessHost(), seed: 0);
        GameInitializer.Initialize();
        List<LadderFight> fights = [];
        for (int tier = 0; tier < Career.WorksCount; tier++)
            for (int ladder = 0; ladder < TierDataLoader.GetTier(tier).m_iNoOfLadders; ladder++)
                fights.Add(new(tier, ladder));
        return [.. fights];
    }

    public void Start()
    {
        using IDisposable one = Prefs.Together();
        GameInitializer.Initialize();
        Course.IsActive = false;
        Career.Playing = new(Tier, Ladder, TierDataLoader.GetLadder(Tier, Ladder).m_iNoOfFights - 1);
        ChosenFight.Now = Career.MakeFight(Career.Playing);
        Garage.Instance.Team = [.. ChosenFight.Now.Rivals.Select(rival =>
            new PlayerRobotCardInfo(rival.m_strRobotName)
            {
                m_objAPS = rival.CurrentAPS,
                CurrentLevel = rival.CurrentLevel,
                m_objSpecialPower = rival.m_objSpecialPower,
            })];
        ChosenFight.Now.TakeBuffs([eBuffs.NONE, eBuffs.NONE, eBuffs.NONE]);
        App.Current.Load($"{ChosenFight.Now.Arena}");
    }
}
