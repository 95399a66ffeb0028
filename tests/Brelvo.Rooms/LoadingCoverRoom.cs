/*
 * Shows the loading screen as if a level were being entered, without loading one here. Build adds
 * the services and the screen, and Request raises the two loader events once the save is ready.
 */
using Brelvo.Game.Level.Design;
using Brelvo.Game.Menu.Loading;
using Brelvo.Game.World;

namespace Brelvo.Rooms;

public sealed class LoadingCoverRoom : Room
{
    public override string About => "the cover between scenes, on the way into a level";
    public override float Seconds => 3;

    public override void Build(Scene scene)
    {
        // A fixed seed makes whatever is drawn from Chance the same on each start.
        Chance.Seed(5);
        scene.Add(new SceneObject { Components = { new LocalizationManager() } });
        scene.Add(new SceneObject { Components = { new GlobalShaderValues() } });
        scene.Add(new SceneObject { Components = { new SaveManager() } });
        scene.Add(new SceneObject { Components = { new LoadingScreenUI { _loadingTime = 4.5f }, new Request() } });
    }

    sealed class Request : Component
    {
        protected override void OnUpdate()
        {
            // Asks again each frame until the save is loaded. Switching itself off below keeps the
            // events from being raised a second time.
            if (!SaveManager.IsLoaded) return;
            SceneLoader.OnLevelStart.Raise(LevelCatalogue.All.Levels.First(l => l.LevelNumber == 5));
            SceneLoader.OnStartLoadScene.Raise();
            Enabled = false;
        }
    }
}
