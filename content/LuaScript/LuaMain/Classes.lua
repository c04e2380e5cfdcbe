-- Classes for scripts:
--   local Cat = class("Pets.Cat")
--   Cat.Fields = { { Name = "Speed", Type = typeof("System.Single") } }     stored with a component
--   function Cat:init() … end
--   local cat = Pets.Cat:new()

local ListType = typeof("System.Collections.IList")

Object = { Class = "Object" }
Object.__index = Object

function Object:new(...)
    local object = setmetatable({}, self)
    for _, field in ipairs(object:GetLFields()) do
        if field.Type == ListType then
            object[field.Name] = List:new()
        end
    end
    if object.init then
        object:init(...)
    end
    return object
end

-- Returns all stored fields, those of the base classes first.
function Object:GetLFields()
    local fields = {}
    local function collect(definition)
        local behind = getmetatable(definition)
        if behind then
            collect(behind.__index)
        end
        for _, field in ipairs(rawget(definition, "Fields") or {}) do
            fields[#fields + 1] = field
        end
    end
    collect(getmetatable(self) or self)
    return fields
end

function class(path, base)
    local definition = setmetatable({ Class = path, Assembly = CurrentAssembly }, { __index = base or Object })
    definition.__index = definition
    local holder = _G
    for name in path:gmatch("([^.]+)%.") do
        holder[name] = holder[name] or {}
        holder = holder[name]
    end
    holder[path:match("[^.]+$")] = definition
    return definition
end

-- A list indexed from 1 whose length the game can set.
List = class("List")

function List:GetListSize()
    return #self
end

function SetListSize(list, size, default)
    for i = #list, size + 1, -1 do
        list[i] = nil
    end
    for i = #list + 1, size do
        list[i] = default and default() or false
    end
end
