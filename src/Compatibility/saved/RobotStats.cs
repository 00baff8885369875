namespace Clankdown.Compatibility;

/// <summary>How often a robot has fought in older games, by kind of fight: won, lost and in all.</summary>
public sealed class RobotStats
{
    public int m_Global_WinFightCnt, m_Global_LoseFightCnt, m_Global_TotalFightCnt;
    public int m_Local_WinFightCnt, m_Local_LoseFightCnt, m_Local_TotalFightCnt;
    public int m_Career_WinFightCnt, m_Career_LoseFightCnt, m_Career_TotalFightCnt;
    public int m_RipOff_SucessCnt, m_RipOff_FailCnt, m_RipOff_TotalCnt;
    public int m_totalEarning;

    public void setGlobalFightsData(int total, int won) => (m_Global_WinFightCnt, m_Global_LoseFightCnt, m_Global_TotalFightCnt) = (won, total - won, total);
    public void IncrementGlobalTotalNoOfFights() => m_Global_TotalFightCnt++;
    public void IncrementGlobalWinFights() => (m_Global_WinFightCnt, m_Global_TotalFightCnt) = (m_Global_WinFightCnt + 1, m_Global_TotalFightCnt + 1);
    public void IncrementGlobalLoseFights() => (m_Global_LoseFightCnt, m_Global_TotalFightCnt) = (m_Global_LoseFightCnt + 1, m_Global_TotalFightCnt + 1);
    public int getGlobalTotalNoOfFights() => m_Global_TotalFightCnt;
    public int getGlobalWinFights() => m_Global_WinFightCnt;
    public int getGlobalLoseFights() => m_Global_LoseFightCnt;

    public void setLocalFightsData(int total, int won) => (m_Local_WinFightCnt, m_Local_LoseFightCnt, m_Local_TotalFightCnt) = (won, total - won, total);
    public void IncrementLocalTotalNoOfFights() => m_Local_TotalFightCnt++;
    public void IncrementLocalWinFights() => (m_Local_WinFightCnt, m_Local_TotalFightCnt) = (m_Local_WinFightCnt + 1, m_Local_TotalFightCnt + 1);
    public void IncrementLocalLoseFights() => (m_Local_LoseFightCnt, m_Local_TotalFightCnt) = (m_Local_LoseFightCnt + 1, m_Local_TotalFightCnt + 1);
    public int getLocalTotalNoOfFights() => m_Local_TotalFightCnt;
    public int getLocalWinFights() => m_Local_WinFightCnt;
    public int getLocalLoseFights() => m_Local_LoseFightCnt;

    public void setCareerFightsData(int total, int won) => (m_Career_WinFightCnt, m_Career_LoseFightCnt, m_Career_TotalFightCnt) = (won, total - won, total);
    public void IncrementCareerTotalNoOfFights() => m_Career_TotalFightCnt++;
    public void IncrementCareerWinFights() => (m_Career_WinFightCnt, m_Career_TotalFightCnt) = (m_Career_WinFightCnt + 1, m_Career_TotalFightCnt + 1);
    public void IncrementCareerLoseFights() => (m_Career_LoseFightCnt, m_Career_TotalFightCnt) = (m_Career_LoseFightCnt + 1, m_Career_TotalFightCnt + 1);
    public int getCareerTotalNoOfFights() => m_Career_TotalFightCnt;
    public int getCareerWinFights() => m_Career_WinFightCnt;
    public int getCareerLoseFights() => m_Career_LoseFightCnt;

    public void setRipOffFightsData(int total, int won) => (m_RipOff_SucessCnt, m_RipOff_FailCnt, m_RipOff_TotalCnt) = (won, total - won, total);
    public void IncrementRipOfFights() => m_RipOff_TotalCnt++;
    public void IncrementSucessRipOffFights() => (m_RipOff_SucessCnt, m_RipOff_TotalCnt) = (m_RipOff_SucessCnt + 1, m_RipOff_TotalCnt + 1);
    public void IncrementFailRipOffFights() => (m_RipOff_FailCnt, m_RipOff_TotalCnt) = (m_RipOff_FailCnt + 1, m_RipOff_TotalCnt + 1);
    public int getRipOffTotalCount() => m_RipOff_TotalCnt;
    public int getRipOffSucessCount() => m_RipOff_SucessCnt;
    public int getRipOfFailCount() => m_RipOff_FailCnt;

    public void setTotalEarning(int earning) => m_totalEarning = earning;
    public void AddTotalEarning(int earning) => m_totalEarning += earning;
    public int getTotalEarning() => m_totalEarning;
}
