namespace Clankdown.Compatibility;

/// <summary>The makers' other games as authors keep them.</summary>
public sealed class GameInfoSo
{
    public List<StructGameInfo> GameInfoList = [];
    public string AssetPath = "";

    public void SaveJson() => Util.WriteFile(AssetPath + "/MoreGameInfo.txt", QNJsonHelper.Serialize(this)!);
}
