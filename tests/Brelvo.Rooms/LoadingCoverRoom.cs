using Brelvo.Engine.Drawing;
using Brelvo.Game.App;
using Brelvo.Game.App.Loading;
using Brelvo.Game.Core;
using Brelvo.Game.Core.Saves;
using Brelvo.Game.Level;

namespace Brelvo.Rooms;

public sealed class LoadingCoverRoom : Room
{
    public override string About => "the cover between scenes, on the way into a level";
    public override float Seconds => 3;

    public override void Build(Scene scene)
    {
        Chance.Seed(5);
        ShaderValues.Global.Set("_GlowCachedStartDistSqr", 150f * 150);
        ShaderValues.Global.Set("_GlowBgDistanceMultiplier", 0.0001f);
        ShaderValues.Global.Set("GeneralAmbientLight", Color.White);
        ShaderValues.Global.Set("_GlowPoints", [.. Enumerable.Repeat(new Vector4(9999, 9999, 9999, 0), 8)]);
        scene.Add(new SceneObject { Components = { new LocalizationManager() } });
        scene.Add(new SceneObject { Components = { new SaveManager() } });
        scene.Add(new SceneObject { Components = { new LoadingScreenUI { _loadingTime = 4.5f }, new Request() } });
    }

    sealed class Request : Component
    {
        protected override void OnUpdate()
        {
            if (!SaveManager.IsLoaded) return;
            SceneLoader.OnLevelStart.Raise(new LevelInformation { LevelName = "Glass Canyon" });
            SceneLoader.OnStartLoadScene.Raise();
            Enabled = false;
        }
    }
}
