using System.Collections;
using System.Numerics;
using Zel.Engine;
using Zel.Match;
using Zel.PlayerAvatar;

namespace Zel;

/// <summary>
/// Footballers side by side, each in another club's kit, who are dragged along: whoever comes to the middle wears the chosen one.
/// Measures are units of the strip's own space, so that it may stand anywhere and at any size.
/// </summary>
public abstract class UniformStrip : Component
{
    private const int FirstNumber = 2, Numbers = 10;
    private const float GlideSpeed = 9, Still = .5f, LongestTap = 8;

    private readonly NotchCounter notchCounter = new();
    private UniformSetData[] dataList = [];
    private float? goal;
    private float pressStartPos, lastPos;

    /// <summary>A model for each kit, in the order of the table.</summary>
    public AvatarController[] uniformViewList { get; private set; } = [];

    /// <summary>The width of one footballer's place, and the gap between two.</summary>
    public float uniformViewW { get; init; } = 200;
    public float uniformViewSpace { get; init; } = 50;

    public float modelY { get; init; }
    public float modelZ { get; init; } = 600;

    /// <summary>How many units a metre of a footballer takes.</summary>
    public float UnitsPerMetre { get; init; } = 160;

    /// <summary>Who wears the kit of a number.</summary>
    public Func<int, PersonAvatarInfomation> Wearer { get; init; } = _ => new();

    /// <summary>Where a drag may begin: an object of the interface with a surface.</summary>
    public SceneObject? objArea { get; init; }

    /// <summary>The camera that shows the footballers; the interface's when the layout names none.</summary>
    public Camera? mCamera { get; init; }

    /// <summary>The place of the first footballer, 0 or less.</summary>
    public float uniformX { get; private set; }

    /// <summary>Who is in the middle; negative for nobody.</summary>
    public int index { get; private set; }

    public bool isPress { get; private set; }

    public int uniformNum => uniformViewList.Length;

    /// <summary>Where the first footballer is when the last one is in the middle.</summary>
    protected float LowestX => -Pitch * Math.Max(uniformNum - 1, 0);

    private float Pitch => uniformViewW + uniformViewSpace;

    /// <summary>What <see cref="index"/> is without a choice.</summary>
    protected virtual int Nobody => -1;

    /// <summary>How far from the middle somebody still counts as chosen.</summary>
    protected abstract float Reach { get; }

    protected abstract float StartX { get; }

    /// <summary>Something in front of the strip takes the player's attention.</summary>
    protected virtual bool IsCovered => false;

    /// <summary>The clip of somebody in the middle, or beside it.</summary>
    protected abstract AnimationId MotionOf(bool isChosen);

    /// <summary>Builds the strip when it is first called, and lets everybody move as he should.</summary>
    public void SetupUniformViewList()
    {
        if (uniformNum == 0) Build();
        for (var i = 0; i < uniformNum; i++) uniformViewList[i].PlayAnimation(MotionOf(i == index));
        Choose();
    }

    /// <summary>The number of the chosen kit; negative for none.</summary>
    public int GetSlectUniformIndex() => index < 0 ? index : dataList[index].id;

    public UniformSetData? Selected => index < 0 ? null : dataList[index];

    /// <summary>Brings somebody to the middle, so many places from where the strip is or goes.</summary>
    public void Step(int places) => goal = Math.Clamp(MathF.Round((goal ?? uniformX) / Pitch) * Pitch - places * Pitch, LowestX, 0);

    protected override void OnCreate() => index = Nobody;

    protected override void OnFrame()
    {
        if (uniformNum == 0) return;
        if (isPress) Drag();
        else if (World.Input.IsPressed && !IsCovered && TouchArea.IsUnderPointer(objArea)) Press();
        else if (TakeNotches() is not 0 and var notches) Step(-notches);
        else if (!IsCovered && StripKeys.Take(World.Focus, uniformNum) is not 0 and var places) Step(places);
        else if (goal is { } end) Glide(end);
    }

    /// <summary>Another one has come to the middle, or nobody is there any more.</summary>
    protected virtual void OnChosen(int last)
    {
    }

    private void Build()
    {
        dataList = UniformSetDataManager.AllDataToArray();
        uniformViewList = [.. dataList.Select((set, i) =>
        {
            var look = new AvatarInfomation { uniformNumber = FirstNumber + i % Numbers };
            look.SetInfomation(Wearer(i));
            look.SetInfomation(set.field_uniform);
            look.Correct();
            var model = new AvatarController { Infomation = look, IsCloseUp = true };
            Object.Children.Add(new SceneObject($"Kit {set.id}")
            {
                Layer = Object.Layer,
                LocalScale = new(UnitsPerMetre),
                LocalRotation = Quaternion.Normalize(new(0, 180, 0, 1)),
                Components = { model },
            });
            return model;
        })];
        uniformX = StartX;
        Place();
        Run(Dress());
    }

    /// <summary>One a frame, from the middle outwards: nothing stands still meanwhile.</summary>
    private IEnumerator Dress()
    {
        foreach (var model in uniformViewList.OrderBy(m => MathF.Abs(m.Object.LocalPosition.X)).ToArray())
        {
            model.Generate();
            model.PlayAnimation(MotionOf(index >= 0 && uniformViewList[index] == model));
            yield return null;
        }
    }

    private int TakeNotches() => World.Input.SideWheel != 0 && !IsCovered && TouchArea.IsUnderPointer(objArea)
        ? notchCounter.Count(World.Input.SideWheel, World.Time)
        : 0;

    private void Press()
    {
        (isPress, goal) = (true, null);
        pressStartPos = lastPos = PointerX();
    }

    private void Drag()
    {
        var x = PointerX();
        if (IsCovered || World.Input.IsReleased || !World.Input.IsHeld)
        {
            isPress = false;
            // A tap brings whoever stands there; after a drag the nearest one comes to the middle.
            Step(!World.Touches.IsEcho && MathF.Abs(x - pressStartPos) < LongestTap ? (int)MathF.Round(x / Pitch) : 0);
            return;
        }
        MoveTo(uniformX + x - lastPos);
        lastPos = x;
    }

    private void Glide(float end)
    {
        var next = float.Lerp(end, uniformX, MathF.Exp(-GlideSpeed * World.Delta));
        if (MathF.Abs(end - next) < Still) (next, goal) = (end, null);
        MoveTo(next);
    }

    private void MoveTo(float x)
    {
        uniformX = Math.Clamp(x, LowestX, 0);
        Place();
        Choose();
    }

    private void Place()
    {
        for (var i = 0; i < uniformNum; i++) uniformViewList[i].Object.LocalPosition = new(uniformX + i * Pitch, modelY, modelZ);
    }

    private void Choose()
    {
        var last = index;
        index = Array.FindIndex(uniformViewList, model => MathF.Abs(model.Object.LocalPosition.X) < Reach);
        if (index < 0) index = Nobody;
        if (index != last) OnChosen(last);
    }

    /// <summary>Where the pointer is among the footballers, so that they keep to it at every distance and window size.</summary>
    private float PointerX()
    {
        if ((mCamera ?? Utility.GetUiCamera()) is not { } camera) return 0;
        var depth = Vector3.Transform(Object.FromLocal(new(0, modelY, modelZ)), camera.View).Z;
        return Object.ToLocal(camera.ScreenToWorld(new(World.Input.Pointer, depth))).X;
    }
}
