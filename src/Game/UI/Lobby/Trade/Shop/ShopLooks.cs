/*
 * Holds the box pictures and badges that shop cards load by name. SetBox and SetTag in
 * ShopItemView form these names from enum values, so the class names here must keep matching them.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A box in the light of its grade.</summary>
[Element]
public abstract class ShopBoxView(string sprite, int grade) : Component
{
    protected override void Build()
        => Layers(
            Picture("kit_glow").Color(Ink.OfGrade(grade).WithAlpha(0.5f)).Size(260f).On(Pin.Middle),
            Picture(sprite)).Size(252f, 231f).AsRoot(Object);
}

/// <summary>
/// The numbers 2, 4 and 6 given by the three boxes only choose the colour of the glow.
/// </summary>
[Template]
public sealed class ShopBoxCommonView() : ShopBoxView("img_shopbox_common", 2);

[Template]
public sealed class ShopBoxAdvancedView() : ShopBoxView("img_shopbox_advanced", 4);

[Template]
public sealed class ShopBoxSuperiorView() : ShopBoxView("img_shopbox_superior", 6);

/// <summary>Says what makes an offer a good one.</summary>
[Element]
public abstract class ShopTagView : Component
{
    /// <summary>
    /// The class name in lower case is the stamp's text key, such as "shoptag_firstpurchasedouble",
    /// so a new badge needs a text under that key.
    /// </summary>
    protected override void Build() => Stamp(GetType().Name.ToLowerInvariant()).AsRoot(Object);
}

[Template]
public sealed class ShopTag_AddAcquisition_10 : ShopTagView;

[Template]
public sealed class ShopTag_AddAcquisition_20 : ShopTagView;

[Template]
public sealed class ShopTag_FirstPurchaseDouble : ShopTagView;

[Template]
public sealed class ShopTag_MinAdvancedChipGain : ShopTagView;
