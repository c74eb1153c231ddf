namespace MonsterSpace;

// PENDING(fusion): it fills the window, and brings its own ground. A SlidingWindow inside it takes the bar while it is shown.
// For the material: <use layout="GUI/Monster/SelectMonsterWnd" active="false"/> and SelectMonsterWnd.ChooseMaterial.
public sealed class FusionPage : GameComponent;
