namespace Clankdown.Compatibility;

/// <summary>Drives the data loader in its scene.</summary>
public sealed class DataAssetLoaderScreen : Component
{
    protected override void OnStart() => Run(DataAssetLoader.Instance.LoadDataAsset());

    protected override void OnStep() => DataAssetLoader.Instance.UpdateDownloadStatus();
}
