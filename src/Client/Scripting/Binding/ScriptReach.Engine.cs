namespace GameClient.Scripting;

partial class ScriptReach
{
    /// <summary>The classes of the engine that scripts may use whole: places, looks, controls and plain values.</summary>
    static readonly HashSet<Type> engineClasses =
    [
        // Objects and time
        typeof(EngineObject), typeof(Component), typeof(Place), typeof(RectPlace), typeof(Layers), typeof(Existence), typeof(Asset),
        typeof(Record), typeof(Time), typeof(Wait), typeof(IWait), typeof(Routine), typeof(DelayedCall), typeof(Loading<>), typeof(EventBase),
        typeof(Event), typeof(Event<>), typeof(Log), typeof(LogLevel), typeof(RandomStream),

        // Values
        typeof(Color), typeof(Color32), typeof(Curve), typeof(CurveKey), typeof(CurveWrap), typeof(Gradient), typeof(Maths), typeof(Matrix),
        typeof(Quaternion), typeof(Rect), typeof(Vector2), typeof(Vector3), typeof(Vector4), typeof(Ray), typeof(RayHit),

        // Motion
        typeof(Animator), typeof(ClipPlayer), typeof(Arrive), typeof(Drift), typeof(Spin), typeof(Sway), typeof(Wobble), typeof(Tween), typeof(Tween<>),
        typeof(TweenAlpha), typeof(TweenBetween), typeof(TweenGroupAlpha), typeof(TweenHeight), typeof(TweenLayoutHeight), typeof(TweenMode),
        typeof(TweenPosition), typeof(TweenScale), typeof(TweenTurn), typeof(TweenWidth), typeof(PathAgent), typeof(WalkArea), typeof(WalkLink),
        typeof(WalkPath), typeof(Navigation),

        // The picture
        typeof(Camera), typeof(CameraShake), typeof(ClearMode), typeof(Sprite), typeof(Renderer), typeof(MeshRenderer), typeof(PotSprite),
        typeof(WorldText), typeof(FootMark), typeof(Line), typeof(Particle), typeof(Particles), typeof(RibbonTrail), typeof(SmokeTrail), typeof(Stance),
        typeof(Trail), typeof(Field), typeof(Mood), typeof(ImageEffect), typeof(Figure), typeof(FigurePart), typeof(Look),
        typeof(ModelRenderer), typeof(Mount), typeof(Scenery), typeof(Lighting), typeof(Quality), typeof(GroundShadow),

        // Bodies
        typeof(Body), typeof(BoxCollider), typeof(CapsuleCollider), typeof(Collider), typeof(SphereCollider), typeof(Physics),

        // Controls
        typeof(Align), typeof(Button), typeof(Canvas), typeof(ClipArea), typeof(Column), typeof(Control), typeof(FillMode), typeof(FitContent),
        typeof(FontStyle), typeof(Grid), typeof(Group), typeof(HitArea), typeof(Image), typeof(ImageMode), typeof(Layout), typeof(LayoutGroup),
        typeof(LayoutLine), typeof(LayoutSize), typeof(MeshEffect), typeof(Outline), typeof(PointerEvent), typeof(Pointers), typeof(PressScale),
        typeof(RawImage), typeof(Row), typeof(ScrollBar), typeof(ScrollView), typeof(Engine.Shadow), typeof(Slider), typeof(Text), typeof(TextInput),
        typeof(Toggle), typeof(ToggleGroup), typeof(TwoColors), typeof(Typewriter), typeof(Widget), typeof(Key),

        // Sound
        typeof(SoundSource),
    ];

    /// <summary>
    /// Classes of the engine of which scripts may use only these members, written as in <see cref="PatchSlot"/>. The others lead to files,
    /// to the system or to methods by their names.
    /// </summary>
    static readonly Dictionary<Type, string[]> engineMembers = new()
    {
        [typeof(App)] = ["Width", "Height", "Television", "LocalNow", "FrameRate", "Paused", "Language", "Platform", "EngineVersion"],
        [typeof(Input)] = ["Pressed", "Held", "Released", "AnyHeld", "Pointer", "PointerPressed", "PointerHeld", "PointerReleased", "Wheel", "Touches"],
        [typeof(Resources)] = ["Load", "LoadInBackground", "Has"],
        [typeof(Scenes)] = ["Current", "Loaded", "CanLoad", "Load", "LoadInBackground", "Find", "FindAll", "FindObject", "FindTagged", "FindAllTagged"],
        [typeof(SceneObject)] =
        [
            ".ctor", "NewRect", "Name", "Id", "Active", "ActiveInTree", "Layer", "Tag", "SurvivesScenes", "IsTemplate", "Place", "Rect", "Components",
            "Add", "Get", "GetAbove", "GetBelow", "GetAllBelow", "Child", "Below", "Clone", "Destroy", "DestroyNow", "DestroyChildren", "Remove",
            "SetLayerBelow", "SetTagBelow", "CallLater(Action,Single,Single)", "CancelCalls()", "ToString",
        ],
        [typeof(AnimationClip)] = ["Name", "Find", "Length", "Loops"],
        [typeof(Font)] = ["Find", "Default"],
        [typeof(Material)] = ["Find", "Has", "GetFloat", "GetColor", "GetVector", "GetTexture", "Set", "Grey", "MainTexture", "Color", "Queue"],
        [typeof(Sound)] = ["Length"],
        [typeof(Speaker)] = ["Volume"],
        [typeof(Texture)] = ["Width", "Height", "Smooth", "Repeats"],
        [typeof(RenderTexture)] = [],
    };
}
